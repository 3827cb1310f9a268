import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useUsableVouchers } from '@/shared/vouchers/useUsableVouchers';
import { useMyZorbit } from '@/store/dove/balances';
import { useMyGiftsBannerBtnBg } from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { balanceText, UNKNOWN } from '@/utils/balanceText';

/** The user's Zorbit, and the way to the vouchers that they hold. */
export default function MyVouchersCard({ width, onPress }: { width: number; onPress: () => void }) {
  // As low as its picture is there, the card has room for the three lines and little else.
  const isLow = width < 300;
  const { colors, icons } = useAppTheme();
  const ground = useMyGiftsBannerBtnBg();
  const zorbit = balanceText(useMyZorbit(), true);
  const count = useUsableVouchers() ?? UNKNOWN;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`Voucher của tui. Có ${count} voucher, ${zorbit} Zorbit`}
      activeOpacity={0.8}
      style={[styles.card, { minHeight: (width * 96) / 350, backgroundColor: colors.tabIconActiveBg }]}
      onPress={onPress}
    >
      <ErrorableImage source={ground} width={width} />
      <View style={[styles.over, isLow && styles.full]}>
        <View style={styles.line}>
          <Image source={icons.icZorbit} resizeMode="contain" style={styles.icon} />
          <AppText kind="titleS18" color="#FFFFFF">
            {zorbit}
          </AppText>
        </View>
        <View style={[styles.end, isLow && styles.near]}>
          <View style={styles.line}>
            <AppText kind="titleS16" color="#FFFFFF">
              Voucher của tui
            </AppText>
            <Image
              source={icons.icDoveRightArrow}
              resizeMode="contain"
              style={[styles.arrow, styles.white]}
            />
          </View>
          <View style={styles.line}>
            <Image
              source={icons.icDoveVoucherOutline}
              resizeMode="contain"
              style={[styles.arrow, styles.white]}
            />
            <AppText color="#FFFFFF">{`Có ${count} voucher`}</AppText>
          </View>
        </View>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 18, overflow: 'hidden' },
  over: {
    position: 'absolute',
    inset: 0,
    padding: 14,
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  full: { paddingTop: 3, paddingBottom: 7 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  end: { alignItems: 'flex-end', gap: 4 },
  near: { gap: 0 },
  icon: { width: 22, height: 22 },
  arrow: { width: 16, height: 16 },
  white: { tintColor: '#FFFFFF' },
});
