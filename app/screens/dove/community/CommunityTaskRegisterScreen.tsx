import { LinearGradient } from 'expo-linear-gradient';
import { useMemo, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScrollToEnd } from '@/hooks/useScrollToEnd';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import type { Package } from '@/services/api/PackageApi';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import FootPicture from '@/shared/components/layout/FootPicture';
import DoveRenderDelay from '@/shared/components/layout/DoveRenderDelay';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import AppText from '@/shared/components/text/AppText';
import { shelvesOf } from '@/shared/packages/packageShelves';
import { usePackageRow } from '@/shared/packages/usePackageRow';
import { sourceOfMission } from '@/store/community/contestMissionSource';
import ErrorableImage from '@/theme/ErrorableImage';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import CommunityPackagePicker from './parts/CommunityPackagePicker';
import CommunityTabListPackage from './parts/CommunityTabListPackage';
import ContestGround from './parts/ContestGround';
import { WIDTH } from './parts/measures';
import { useTaskPackages } from './parts/useTaskPackages';

/** The mountain shows above the packages. */
const VIEW = 135;
const SETTLED = 1000;
const FADE = ['rgba(22,18,93,1)', 'rgba(22,18,93,0.94)', 'rgba(22,18,93,0)'] as const;
/** The mountain doesn't show through the words. */
const PLACES = [0, 0.5, 1] as const;
const BAR = ['#E31D93', '#E31D93'];

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <LinearGradient colors={FADE} locations={PLACES} style={styles.section}>
      <AppText
        accessibilityRole="header"
        kind="titleS16"
        color="titleColorTab-DoveStoreScreen"
        style={styles.title}
      >
        {title}
      </AppText>
      {children}
    </LinearGradient>
  );
}

/** A mission of the contest: to register a package. Each says what it earns. */
export default function CommunityTaskRegisterScreen({
  route,
  navigation,
}: ScreenProps<'CommunityTaskRegisterScreen'>) {
  const { mission, defaultSelectedPackageIds: chosen } = route.params ?? {};
  const { images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { list, failed, reload } = useTaskPackages(sourceOfMission(mission));
  const { main, toppings } = useMemo(() => shelvesOf(list), [list]);
  const row = usePackageRow({ chosen, bar: BAR });
  const scroll = useRef<ScrollView>(null);
  const [isDrawn, setIsDrawn] = useState(false);
  useScrollToEnd(scroll, isDrawn);

  const open = ({ id }: Package) =>
    NavigatorUtil.gotoCommunityDetailPackage(mission, navigation, id, true, false);

  return (
    <ContestGround>
      <ScrollView ref={scroll} showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        {/* It leaves with the page: between the packages only slices of it would be seen. */}
        <View style={styles.mountain}>
          <ErrorableImage source={images.img_viz2025_bgr_register_package} width={WIDTH} />
        </View>
        <DoveHeader
          headerText={t('title_task_register_package')}
          backgroundColor="transparent"
          titleStyle={styles.name}
        />
        <View style={styles.view} />
        <DoveRenderDelay delay={SETTLED}>
          <Section title={t('Main packages')}>
            {list.length > 0 ? (
              <CommunityTabListPackage
                {...row}
                packageLists={main}
                packageStyle={styles.card}
                onPress={open}
              />
            ) : (
              <View style={styles.notice}>
                {failed && <NotLoaded open what="các gói cước" again={reload} />}
              </View>
            )}
          </Section>
          {toppings.length > 0 && (
            <View style={styles.toppings} onLayout={() => setIsDrawn(true)}>
              <Section title={t('Topping packages')}>
                <ScrollView
                  horizontal
                  showsHorizontalScrollIndicator={false}
                  contentContainerStyle={styles.shelf}
                >
                  {toppings.map((offer) => (
                    <CommunityPackagePicker
                      key={offer.id}
                      package={offer}
                      style={styles.topping}
                      onPress={() => open(offer)}
                    />
                  ))}
                </ScrollView>
              </Section>
            </View>
          )}
        </DoveRenderDelay>
        <View style={[styles.foot, { minHeight: bottom + 78 }]}>
          <FootPicture name="summit" />
        </View>
      </ScrollView>
    </ContestGround>
  );
}

const SIDE = 20;

const styles = StyleSheet.create({
  name: { fontSize: 20, lineHeight: 28, ...face('bold') },
  page: { flexGrow: 1 },
  mountain: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  view: { height: VIEW },
  foot: { flexGrow: 1 },
  section: { borderTopLeftRadius: 12, borderTopRightRadius: 12, paddingTop: 16 },
  title: { marginHorizontal: SIDE, marginBottom: 8 },
  card: { width: Math.min(320, WIDTH - 40) },
  notice: { paddingHorizontal: SIDE, paddingVertical: 16 },
  toppings: { marginTop: 20 },
  shelf: { padding: SIDE, paddingTop: 8, gap: 10 },
  // A long code makes it wider.
  topping: { minWidth: 240, maxWidth: WIDTH - 2 * SIDE },
});
