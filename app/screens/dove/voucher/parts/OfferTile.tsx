import { useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { tileWidth } from '@/shared/components/layout/Strip';
import AppText from '@/shared/components/text/AppText';
import type { TeleVoucher } from '@/store/loyalty/operations';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

const WIDTH = tileWidth(160);
/** Of its picture: nothing moves when that comes. */
const RATIO = 1.62;
const EDGE = 4;

/** A data voucher on offer. Its words stand there until its picture does, which says the same. */
export default function OfferTile({ offer }: { offer: TeleVoucher }) {
  const { colors } = useAppTheme();
  const { code, assets } = offer;
  const [isDrawn, setDrawn] = useState(false);
  const words = assets?.exchangeDisplay ?? String(code);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={words}
      activeOpacity={0.8}
      style={isDrawn ? null : [styles.words, { backgroundColor: colors.tabIconActiveBg }]}
      onPress={() => NavigatorUtil.navigate('DoveDetailTeleVoucherScreenNew', { code })}
    >
      {!isDrawn && (
        <AppText kind="titleS16" center color="#FFFFFF">
          {words}
        </AppText>
      )}
      <ErrorableImage
        source={assets?.appImage}
        width={WIDTH}
        style={isDrawn ? null : styles.coming}
        onHeightChange={() => setDrawn(true)}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  words: {
    width: WIDTH,
    minHeight: WIDTH / RATIO - EDGE,
    marginBottom: EDGE,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    borderRadius: 18,
  },
  coming: { position: 'absolute', top: 0, left: 0, opacity: 0 },
});
