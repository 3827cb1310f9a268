import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import CachedImage from '@/platform/cachedImage';
import Awaited from '@/shared/components/layout/Awaited';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useMyName } from '@/store/account/selectors';
import { thunkGetDoveConfig } from '@/store/dove/operations';
import { useDoveConfig, useMyPassport } from '@/store/dove/selectors';
import { useKnown } from '@/store/known/useKnown';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { useMissingMascot } from '../useMissingMascot';
import ContentPassportBenefit, { COLUMN, type BenefitBlock } from './ContentPassportBenefit';
import DovePassportBenefit from './DovePassportBenefit';

const W = Const.fullScreenWidth;
const WIDTH = W - 40;
const ICON = 42;
/** A benefit's picture, and where the first of them has its middle: below the column's edge, its title and its words. */
const ROW = (COLUMN * 660) / 560;
const FIRST = 12 + (COLUMN * 51) / 140 + 44 + (ROW - ICON) / 2;

const listOf = (value: unknown): string[] => (Array.isArray(value) ? value.filter(Boolean).map(String) : []);

/** What the two passports give, side by side. */
export default function PassportBenefitsScreen() {
  const { images, colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const known = useKnown(thunkGetDoveConfig);
  const config = useDoveConfig() as Record<string, unknown> | undefined;
  useMissingMascot();
  const passport = useMyPassport();
  const name = useMyName();
  const isPremium = passport?.type === 'PREMIUM';
  const ground = config?.BGR_BENEFIT_PASSPORT;
  const column = (key: string) => {
    const block = config?.[key] as Partial<BenefitBlock> | undefined;
    return { title: block?.title, imgBenefit: listOf(block?.img) };
  };

  return (
    <DoveBackground>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        {ground ? (
          <View style={styles.ground}>
            <ErrorableImage source={{ uri: String(ground) }} width={W} />
          </View>
        ) : null}
        <DoveHeader
          headerText={t('passport_benefits')}
          backgroundColor="transparent"
          titleStyle={styles.title}
        />
        {passport && (
          <DovePassportBenefit
            passportTitle={passport.name}
            subTitle={name ?? ''}
            width={WIDTH}
            isPremium={isPremium}
            style={styles.card}
          />
        )}
        {known.here ? (
          <View style={styles.row}>
            <ContentPassportBenefit
              type="normal"
              isPremium={isPremium}
              imgTitle={images.imgTitleNormalPassportBenefit}
              {...column('NORMAL_PASSPORT_BENEFITS')}
            />
            <View style={styles.icons}>
              <View style={[styles.bar, { backgroundColor: colors.activeBtnBorder }]}>
                {listOf(config?.ICON_PASSPORT_BENEFIT).map((uri, i) => (
                  <View key={i} style={styles.cell}>
                    <CachedImage source={{ uri }} contentFit="contain" style={styles.icon} />
                  </View>
                ))}
              </View>
            </View>
            <ContentPassportBenefit
              type="super"
              isPremium={isPremium}
              imgTitle={images.imgTitleSuperPassportBenefit}
              {...column('SUPER_PASSPORT_BENEFITS')}
            />
          </View>
        ) : (
          <Awaited open waits={[known]} what="quyền lợi hộ chiếu" style={styles.awaited} />
        )}
        <ErrorableImage source={images.imgBottomPassport} width={WIDTH} style={styles.foot} />
        <View style={{ height: bottom + 30 }} />
      </ScrollView>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  ground: { position: 'absolute', inset: 0, overflow: 'hidden' },
  title: { fontSize: 20 },
  card: { alignSelf: 'center' },
  awaited: { minHeight: 360 },
  row: { flexDirection: 'row', marginTop: 24, marginLeft: 20 },
  icons: { width: ICON, marginHorizontal: 5, alignItems: 'center', paddingTop: FIRST },
  bar: { width: 8, borderRadius: 4 },
  cell: { height: ROW, alignItems: 'center' },
  icon: { width: ICON, height: ICON },
  foot: { alignSelf: 'center', marginTop: -40 },
});
