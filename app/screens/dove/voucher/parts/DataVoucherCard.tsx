import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { tileWidth } from '@/shared/components/layout/Strip';
import AppText from '@/shared/components/text/AppText';
import Stamp, { STAMPS } from '@/shared/vouchers/Stamp';
import type { TeleGift } from '@/store/loyalty/LoyaltySlice';
import type { TeleVoucher } from '@/store/loyalty/operations';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

const WIDTH = tileWidth(162);

export const stampOf = (status: unknown) =>
  status === 'USED' ? 'used' : status === 'EXPIRED' ? 'expired' : null;

interface Props {
  voucher: TeleGift;
  /** What it was exchanged from. */
  offer?: TeleVoucher;
}

/** A data voucher that the user holds. Its picture is that of the offer: until it is here, words say the same. */
export default function DataVoucherCard({ voucher, offer }: Props) {
  const { colors } = useAppTheme();
  const { teleVoucherTranId, status, expireAt } = voucher;
  const { giftImage: picture, exchangeDisplay } = offer?.assets ?? {};
  const [isDrawn, setDrawn] = useState(false);
  const stamp = stampOf(status);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[
        'Voucher data',
        exchangeDisplay,
        expireAt && `HSD: ${expireAt}`,
        stamp && STAMPS[stamp],
      ]
        .filter(Boolean)
        .join(', ')}
      activeOpacity={0.8}
      style={[styles.card, !isDrawn && [styles.bare, { backgroundColor: colors.tabIconActiveBg }]]}
      onPress={() =>
        NavigatorUtil.navigate('DoveDetailTeleVoucherScreen', { transactionId: teleVoucherTranId })
      }
    >
      {!isDrawn && (
        <AppText center kind="titleS14" color="#FFFFFF" style={styles.words}>
          {exchangeDisplay}
        </AppText>
      )}
      <ErrorableImage source={picture} width={WIDTH} onHeightChange={() => setDrawn(true)} />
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
  card: { width: WIDTH, borderRadius: 16, overflow: 'hidden' },
  // Room for the words that stand in the picture's place.
  bare: { minHeight: 100 },
  words: { position: 'absolute', top: 18, left: 8, right: 8 },
  until: { position: 'absolute', left: 8, right: 8, bottom: WIDTH / 22 },
});
