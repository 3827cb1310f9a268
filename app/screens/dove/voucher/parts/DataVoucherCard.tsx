import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import AppText from '@/shared/components/text/AppText';
import Stamp from '@/shared/vouchers/Stamp';
import type { TeleGift } from '@/store/loyalty/LoyaltySlice';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

const WIDTH = 162;

export const stampOf = (status: unknown) =>
  status === 'USED' ? 'used' : status === 'EXPIRED' ? 'expired' : null;

/** A data voucher that the user holds. Its picture is that of the offer. */
export default function DataVoucherCard({ voucher, picture }: { voucher: TeleGift; picture?: string }) {
  const { colors } = useAppTheme();
  const { teleVoucherTranId, status, expireAt } = voucher;
  const stamp = stampOf(status);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`Voucher data${expireAt ? `, HSD: ${expireAt}` : ''}`}
      activeOpacity={0.8}
      style={[styles.card, { backgroundColor: picture ? undefined : colors.tabIconActiveBg }]}
      onPress={() =>
        NavigatorUtil.navigate('DoveDetailTeleVoucherScreen', { transactionId: teleVoucherTranId })
      }
    >
      {picture ? <ErrorableImage source={{ uri: picture }} width={WIDTH} /> : null}
      {expireAt ? (
        <View style={styles.until}>
          <AppText center kind="secondary18" color="#FFFFFF">{`HSD: ${expireAt}`}</AppText>
        </View>
      ) : null}
      {stamp && <Stamp kind={stamp} width={100} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { width: WIDTH, minHeight: 100, borderRadius: 16, overflow: 'hidden' },
  until: { position: 'absolute', left: 8, right: 8, bottom: 10 },
});
