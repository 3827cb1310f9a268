import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { useMyCoin, useMyZorbit } from '@/store/dove/balances';
import { colorOr } from '@/theme/AppTheme';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { balanceText } from '@/utils/balanceText';

const looks = {
  coin: {
    icon: 'icCoin',
    gradient: 'usageCoinBgGradient',
    band: 'usageCoinBg',
    edge: '#E8B23E',
    text: 'Cùng Pako làm nhiệm vụ mỗi ngày để có thêm xu bạn nhé!!!',
    earn: 'DoveDailyMissionScreen',
    spend: 'DoveClosetScreen',
  },
  zorbit: {
    icon: 'icZorbit',
    gradient: 'usageZorbitBgGradient',
    band: 'usageZorbitBg',
    edge: '#D96DB6',
    text: 'Mua gói cước với nhiều ưu đãi hấp dẫn có thêm zorbit nha',
    earn: 'DoveStoreScreen',
    spend: 'DoveVoucherScreen',
  },
} as const;

const BOTTOM = { x: 0, y: 1 };
const TOP = { x: 0, y: 0 };

/** What the user has, and where to earn and spend it. */
export default function BalanceCard({ unit }: { unit: keyof typeof looks }) {
  const { colors, icons } = useAppTheme();
  // Both are asked for, whichever card shows.
  const balances = { coin: useMyCoin(), zorbit: useMyZorbit() };
  const { icon, gradient, band, edge, text, earn, spend } = looks[unit];
  const [low, high] = colors[gradient];
  return (
    <LinearGradient colors={[low, high]} start={BOTTOM} end={TOP} style={[styles.card, hardEdge(edge)]}>
      <View style={styles.balance}>
        <AppText>Bạn đang có: </AppText>
        <AppText kind="titleS24">{balanceText(balances[unit], true)}</AppText>
        <Image source={icons[icon]} style={styles.icon} />
      </View>
      <View style={[styles.ways, { backgroundColor: colorOr(colors, band, colors.background) }]}>
        <AppText kind="primaryH20" style={styles.text}>
          {text}
        </AppText>
        <View style={styles.buttons}>
          <DovePrimaryButton
            height={32}
            delta={3}
            title="Kiếm ngay"
            onPress={() => NavigatorUtil.navigate(earn)}
          />
          <DoveNegativeButton
            height={32}
            delta={3}
            title="Tiêu ngay"
            onPress={() => NavigatorUtil.navigate(spend)}
          />
        </View>
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12 },
  balance: { flexDirection: 'row', alignItems: 'center', paddingVertical: 14, paddingHorizontal: 12 },
  icon: { width: 20, height: 20, marginLeft: 4 },
  ways: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 12,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  text: { flex: 1 },
  buttons: { width: 120, gap: 12 },
});
