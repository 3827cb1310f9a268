/*
 * Draws one bought voucher as a card half a screen row wide. The voucher's item is looked up once
 * with `itemStateOf`, and that one result decides the ribbon over the picture, the state line
 * below the title and its colour. Pressing anywhere on the card opens the gift's detail by the
 * cart's id and the item's own id. The card keeps no state, so what it shows follows from its two
 * props and the theme.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import { giftPicture } from '@/shared/vouchers/giftPicture';
import { isFinal, itemStateOf } from '@/shared/vouchers/voucherState';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import type { PartnerItem } from '@/screens/dove/voucher/parts/myVoucherRules';
import Until from './Until';

/**
 * Two cards and 56 units fill the row: on a screen 360 wide each card gets (360 - 56) / 2 = 152.
 * It is worked out once, when the module loads.
 */
const WIDTH = (Const.fullScreenWidth - 56) / 2;
const RED = '#D3212C';

/** A bought voucher in the classic list. */
export default function ClassicVoucherCard({ transaction, item }: PartnerItem) {
  const { colors, icons } = useAppTheme();
  const { gift, cartId } = transaction;
  // Without a picture the placeholder icon takes its place, shown whole with `contain`, while a
  // real picture may be cropped to fill the pane.
  const picture = giftPicture(gift);
  // May be missing, hence the optional reads below. A final state gets the ribbon: its own
  // `delivery` text if there is one, otherwise "Đã sử dụng" for delivery code 2 and "Hết hạn" for
  // the rest.
  const there = itemStateOf(transaction, item);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={gift?.title}
      style={[plate(colors), styles.card]}
      onPress={() =>
        NavigatorUtil.gotoDetailExchangedGiftScreen({ cartId, cart_detail_id: item.cart_detail_id })
      }
    >
      <View style={styles.pane}>
        <CachedImage
          source={picture || icons.icListEmpty}
          contentFit={picture ? 'cover' : 'contain'}
          style={styles.picture}
        />
        {isFinal(there) && (
          <View style={styles.ribbon}>
            <AppText center color="#FFFFFF" style={styles.small}>
              {there?.delivery || (there?.deliveryCode === 2 ? 'Đã sử dụng' : 'Hết hạn')}
            </AppText>
          </View>
        )}
        <View style={styles.price}>
          <AppText color="primaryShadow" style={styles.small}>
            {formatCurrency(gift?.point, true)}
          </AppText>
          <Image source={icons.icPoint} style={styles.point} />
        </View>
      </View>
      <View style={styles.texts}>
        <AppText kind="titleS14" numberOfLines={3}>
          {gift?.title}
        </AppText>
        {there && <AppText color={isFinal(there) ? RED : undefined}>{there.delivery}</AppText>}
        {item.expired ? <Until text={`HSD: ${item.expired}`} /> : null}
      </View>
    </TouchableOpacity>
  );
}

/**
 * The ribbon is as wide as the pane, shifted left and turned by 45 degrees, so its ends stick out.
 * The `overflow: 'hidden'` of `pane` cuts them off at the corner.
 */
const styles = StyleSheet.create({
  card: { width: WIDTH },
  pane: { height: 80, overflow: 'hidden', borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  picture: { width: '100%', height: '100%' },
  ribbon: {
    position: 'absolute',
    top: 15,
    left: -58,
    width: '100%',
    backgroundColor: RED,
    transform: [{ rotate: '-45deg' }],
  },
  small: { fontSize: 10 },
  price: {
    position: 'absolute',
    top: 6,
    right: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 6,
    borderRadius: 8,
    backgroundColor: '#FFFFFF',
  },
  point: { width: 12, height: 12 },
  texts: { padding: 10, gap: 4 },
});
