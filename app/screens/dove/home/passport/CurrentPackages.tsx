import { LinearGradient } from 'expo-linear-gradient';
import { memo, type Ref } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { RegisteredPackage } from '@/services/api/AccountApi';
import { PackageApi } from '@/services/api/PackageApi';
import AppText from '@/shared/components/text/AppText';
import { useSeason } from '@/store/dove/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { once } from '@/utils/once';
import { SIDE } from '../parts/layout';
import TabSection from '../parts/TabSection';
import { Until } from './Balance';
import { allowancesOf, dataLeftOf } from './allowances';

const { fullScreenWidth: W } = Const;
const WHITES = ['#FFFFFF', '#FFFFFF'];

/** A colour or picture for this package alone, else the one for all. */
const ownOr = (values: Record<string, unknown> | undefined, key: string, code: string) =>
  values?.[`${key}-${code}`] ?? values?.[key];

function PackageCard({ pack, width }: { pack: RegisteredPackage; width: number }) {
  const { colors } = useAppTheme();
  const season = useSeason();
  const later = useLaterMove();
  const code = pack.packageCode;
  const ground = ownOr(colors, 'currentPackageBgBg', code);
  const fill = Array.isArray(ground) && ground.length > 1 ? (ground as string[]) : WHITES;
  const picture = ownOr(season?.theme, 'currentPackageBg', code);
  const highlight = ownOr(colors, 'currentPackageBgHighlight', code) as `#${string}` | undefined;
  const data = dataLeftOf(pack);
  const isOpening = useBusy(`package in use ${code}`);

  const open = () =>
    once(`package in use ${code}`, async () => {
      const { data: found } = await PackageApi.getPackageDetail(null, code);
      if (found)
        later(() =>
          NavigatorUtil.gotoDoveDetailPackage(undefined, undefined, true, false, false, undefined, code),
        );
    });

  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-busy={isOpening}
      style={[styles.card, { width }]}
      onPress={() => void open()}
    >
      <LinearGradient
        colors={[fill[0], fill[1]]}
        start={{ x: 0, y: 1 }}
        end={{ x: 0, y: 0 }}
        style={styles.face}
      >
        {typeof picture === 'string' && (
          <ErrorableImage source={{ uri: picture }} width={width} style={styles.picture} />
        )}
        <View style={styles.head}>
          <View style={styles.name}>
            <AppText kind="titleS24" color={highlight}>
              {code}
            </AppText>
            <Until date={pack.expireTime} color="secondaryText" />
          </View>
          {data && (
            <View
              style={[
                styles.data,
                highlight && { borderColor: highlight, backgroundColor: `${highlight}30` },
              ]}
            >
              <AppText kind="titleS14">
                <AppText kind="titleS20">{data.slice(0, data.indexOf('/'))}</AppText>
                {data.slice(data.indexOf('/'))}
              </AppText>
            </View>
          )}
        </View>
        <View style={styles.allowances}>
          {allowancesOf(pack).map(({ label, text }) => (
            <View key={label}>
              <AppText kind="primaryS12" color="secondaryText" style={styles.right}>
                {label}
              </AppText>
              <AppText kind="titleS14" style={styles.right}>
                {text}
              </AppText>
            </View>
          ))}
        </View>
        {isOpening && <ActivityIndicator size="large" color={colors.primary} style={styles.wait} />}
      </LinearGradient>
    </TouchableOpacity>
  );
}

interface Props {
  packages: RegisteredPackage[];
  listRef: Ref<View>;
}

/** What the subscriber has now, and how much of it is left. */
function CurrentPackages({ packages, listRef }: Props) {
  const width = W - (packages.length > 1 ? 50 : 40);
  return (
    <TabSection title={t('Current packages')}>
      <View ref={listRef} collapsable={false} style={styles.target}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.scroll}
          contentContainerStyle={styles.list}
        >
          {packages.map((pack, i) => (
            <PackageCard key={`${pack.packageCode} ${i}`} pack={pack} width={width} />
          ))}
        </ScrollView>
      </View>
    </TabSection>
  );
}

export default memo(CurrentPackages);

const styles = StyleSheet.create({
  // The tour's picture lies where the first card does, though the cards run off the edge.
  target: { marginHorizontal: SIDE },
  scroll: { marginHorizontal: -SIDE },
  list: { paddingHorizontal: SIDE, paddingBottom: 4, gap: 10 },
  card: { minHeight: 170, borderRadius: 20, ...hardEdge('#99C9F1', 4) },
  face: {
    flexGrow: 1,
    borderRadius: 20,
    overflow: 'hidden',
    paddingVertical: 16,
  },
  picture: { position: 'absolute', left: 0, bottom: 0 },
  wait: { position: 'absolute', inset: 0, backgroundColor: 'rgba(255,255,255,0.6)' },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  name: { flexShrink: 1, paddingLeft: 20, gap: 4 },
  data: {
    paddingVertical: 5,
    paddingLeft: 14,
    paddingRight: 16,
    borderWidth: 2,
    borderRightWidth: 0,
    borderColor: 'transparent',
    borderTopLeftRadius: 14,
    borderBottomLeftRadius: 14,
  },
  allowances: { marginTop: 12, paddingRight: 16, gap: 8, alignItems: 'flex-end' },
  right: { textAlign: 'right' },
});
