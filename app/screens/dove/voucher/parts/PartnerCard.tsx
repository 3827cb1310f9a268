import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import AppText from '@/shared/components/text/AppText';
import { giftPicture } from '@/shared/vouchers/giftPicture';
import Stamp, { STAMPS } from '@/shared/vouchers/Stamp';
import PlateButton from '@/shared/components/buttons/PlateButton';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import type { PartnerItem } from './myVoucherRules';

const WIDTH = (Const.fullScreenWidth - 52) / 2;

/** A partner's voucher, one of two in a row. */
export default function PartnerCard({ transaction, item, state }: PartnerItem) {
  const { colors, images } = useAppTheme();
  const { gift, cartId } = transaction;
  const picture = giftPicture(gift);
  const brand = gift?.brandName ?? gift?.brand?.title;
  const isUsed = state === 'used';
  const open = () =>
    NavigatorUtil.gotoDoveDetailExchangedGiftScreen({ cartId, cart_detail_id: item.cart_detail_id });
  return (
    <PlateButton
      // Without the words of the button inside.
      accessibilityLabel={[gift?.title, brand, item.expired && `HSD: ${item.expired}`, isUsed && STAMPS.used]
        .filter(Boolean)
        .join(', ')}
      style={[plate(colors), styles.card]}
      onPress={open}
    >
      <View style={[styles.pane, { backgroundColor: colors.backgroundPrimary }]}>
        <CachedImage
          source={picture || images.img_viz2025_voucher_default_vkgiftset}
          contentFit={picture ? 'cover' : 'contain'}
          // The brand's name covers its upper edge: what is shown stays clear of that.
          contentPosition="top"
          style={styles.fill}
        />
        {isUsed && <Stamp kind="used" width={79} veil="rgba(217,253,255,0.6)" />}
        {brand ? (
          <AppText numberOfLines={1} kind="primaryS12" color="tabIconActiveBg" style={styles.brand}>
            {brand}
          </AppText>
        ) : null}
      </View>
      <View style={styles.texts}>
        <AppText kind="titleS14" numberOfLines={1}>
          {gift?.title}
        </AppText>
        <AppText kind="secondary18">{item.expired ? `HSD: ${item.expired}` : ' '}</AppText>
        <View style={styles.action}>
          {!isUsed && <DoveNegativeButton title="Sử dụng" height={32} delta={2} onPress={open} />}
        </View>
      </View>
    </PlateButton>
  );
}

const styles = StyleSheet.create({
  card: { width: WIDTH, borderRadius: 16 },
  pane: {
    aspectRatio: 162 / 90,
    overflow: 'hidden',
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
  },
  fill: { width: '100%', height: '100%' },
  brand: {
    position: 'absolute',
    top: 6,
    left: 6,
    maxWidth: '80%',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
  },
  texts: { flex: 1, padding: 10, gap: 2 },
  action: { height: 42, marginTop: 'auto', justifyContent: 'center' },
});
