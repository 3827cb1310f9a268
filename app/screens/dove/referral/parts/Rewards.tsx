import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import NightCard from '@/shared/components/layout/NightCard';
import { widthOf } from '@/shared/components/layout/rowGap';
import AppText from '@/shared/components/text/AppText';
import { useLogged } from '@/store/account/selectors';
import type { S2SProfile } from '@/store/dove/socialRecords';
import { useHeard } from '@/store/known/useKnown';
import type { IconName } from '@/theme/AppTheme';
import { glass, LINE } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import { UNKNOWN } from '@/utils/balanceText';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { pendingPrizesOf } from '../referral';
import Heading from './Heading';
import PrizeStrip from './PrizeStrip';

interface Props {
  profile: S2SProfile | undefined;
}

type Total = 'totalAirTime' | 'totalPromotionTurn' | 'totalCoin' | 'totalZorbit';
const TILES: [icon: IconName, label: string, total: Total, light: string, edge: string][] = [
  ['icCash', 'Tiền thưởng', 'totalAirTime', '#D3FBE6', '#5FC79A'],
  ['icDoveBox', 'Hộp', 'totalPromotionTurn', '#FFE3C4', '#F0A25A'],
  ['icCoin', 'Xu', 'totalCoin', '#FFF0B8', '#E8B23A'],
  ['icZorbit', 'Zorbit', 'totalZorbit', '#E3D6FF', '#9B7BE8'],
];

/** What friends have brought so far. */
export function ReceivedRewards({ profile }: Props) {
  const { icons } = useAppTheme();
  const isKnown = useHeard('dove/thunkGetS2SProfile').here;
  const isOpen = useLogged() && !isKnown;
  return (
    <>
      <Heading title="Phần thưởng đã nhận" onAll={() => NavigatorUtil.navigate('DoveS2SHistoryScreen')} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.wide}
        contentContainerStyle={styles.tiles}
      >
        {TILES.map(([icon, label, total, light, edge]) => (
          <NightCard key={icon} colors={['#FFFFFF', light]} edge={edge} style={styles.tile}>
            <Image source={icons[icon]} resizeMode="contain" style={styles.icon} />
            <View>
              <AppText color="secondaryText">{label}</AppText>
              <AppText kind="titleS20" numberOfLines={1}>
                {isOpen ? UNKNOWN : formatCurrencyK(profile?.[total])}
              </AppText>
            </View>
          </NightCard>
        ))}
      </ScrollView>
    </>
  );
}

/** What friends will bring as soon as their SIMs are active. */
export function PendingRewards({ profile }: Props) {
  const { icons } = useAppTheme();
  const prizes = pendingPrizesOf(profile);
  if (!prizes.length) return null;
  return (
    <>
      <Heading title="Phần thưởng sắp nhận được" />
      <View style={[glass, styles.pending]}>
        <PrizeStrip even prizes={prizes} />
        <TouchableOpacity
          accessibilityRole="button"
          hitSlop={8}
          style={styles.waiting}
          onPress={() => NavigatorUtil.navigate('DoveS2SPendingHistoryScreen')}
        >
          <AppText kind="primaryS12" color="#FFFFFF" style={styles.note}>
            Chờ bạn bè kích hoạt SIM để nhận thưởng nha
          </AppText>
          <Image source={icons.icDoveRightArrow} style={styles.arrow} />
        </TouchableOpacity>
      </View>
    </>
  );
}

const EDGE = 20;
const GAP = 16;
const TILE = widthOf(128, GAP, Const.fullScreenWidth - EDGE);

const styles = StyleSheet.create({
  wide: { marginHorizontal: -EDGE },
  tiles: { gap: GAP, paddingHorizontal: EDGE },
  tile: { width: TILE, height: 128, padding: 14, justifyContent: 'space-between' },
  icon: { width: 40, height: 40 },
  pending: { paddingTop: 14 },
  waiting: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginTop: 12,
    marginHorizontal: 12,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: LINE,
  },
  note: { flex: 1 },
  arrow: { width: 16, height: 16, resizeMode: 'contain', tintColor: '#FFFFFF' },
});
