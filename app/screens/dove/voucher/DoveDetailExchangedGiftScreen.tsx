import { useMemo } from 'react';
import type { ScreenProps } from '@/navigation/params';
import { rowsOf } from '@/services/http/rowsOf';
import PartnerVoucher from '@/shared/vouchers/PartnerVoucher';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  LoyaltyAction,
  type ExchangedVoucherItem,
  type LoyaltyGift,
  type PartnerVoucherTransaction,
} from '@/store/loyalty/LoyaltySlice';
import { sameId } from '@/utils/sameId';
import { laidOver } from './parts/laidOver';
import { recordIn, useGiftDetail } from './parts/useGiftDetail';
import { useWanted } from './parts/useWanted';

/** One voucher that the user has bought with Zorbit. */
export default function DoveDetailExchangedGiftScreen({
  route,
}: ScreenProps<'DoveDetailExchangedGiftScreen'>) {
  const { cartId, cart_detail_id } = route.params ?? {};
  const dispatch = useAppDispatch();
  const { myGifts, voucherBrands, voucherCategories } = useAppSelector(({ loyalty }) => loyalty);

  const transaction = rowsOf<PartnerVoucherTransaction>(myGifts).find((one) => sameId(one.cartId, cartId));
  const items = transaction?.gifts;
  const item = rowsOf<ExchangedVoucherItem>(items).find((one) => sameId(one.cart_detail_id, cart_detail_id));
  const notice = useWanted({
    isHere: Boolean(item),
    load: () => dispatch(LoyaltyAction.loadMyGifts()).unwrap(),
    missing: 'Không tìm thấy voucher này trong kho của bạn',
  });

  const held = useMemo(() => {
    const gift = (transaction?.gift ?? items?.[0]) as Partial<LoyaltyGift> | undefined;
    if (!gift) return undefined;
    const brands = rowsOf<NonNullable<LoyaltyGift['brand']> & { brandId?: string }>(voucherBrands);
    return {
      ...gift,
      giftId: gift.giftId ?? transaction?.giftId,
      brand: brands.find(({ brandId }) => sameId(brandId, gift.brandId)) ?? gift.brand,
      // Without a category it stands among all gifts.
      category: voucherCategories?.find(({ catId }) => String(catId ?? '') === String(gift.catId ?? '')),
    };
  }, [transaction, items, voucherBrands, voucherCategories]);
  const full = recordIn(useGiftDetail(held?.giftId).result);
  const gift = useMemo(() => (full ? laidOver<Partial<LoyaltyGift>>(held, full) : held), [held, full]);

  return (
    <PartnerVoucher gift={gift} item={item} transaction={transaction}>
      {notice}
    </PartnerVoucher>
  );
}
