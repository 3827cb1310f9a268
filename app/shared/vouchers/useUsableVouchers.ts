import { useToday } from '@/hooks/useToday';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { rowsOf } from '@/services/http/rowsOf';
import { useLogged } from '@/store/account/selectors';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { loadMyGifts, thunkGetDanhSachQua, thunkGetMyTeleVouchers } from '@/store/loyalty/operations';
import type { ExchangedVoucherItem, PartnerVoucherTransaction, TeleGift } from '@/store/loyalty/LoyaltySlice';
import { giftDeadline, isPast } from './giftBox';
import { voucherStateOf } from './voucherState';

const isOpen = (gift: GiftBoxTransaction) => gift.status !== 'RECEIVED' && !isPast(giftDeadline(gift));

const usableItems = (bought: PartnerVoucherTransaction): number =>
  rowsOf<ExchangedVoucherItem>(bought.gifts, 'cart_detail_id').filter(
    (item) => !['used', 'expired'].includes(voucherStateOf(bought, item)),
  ).length;

/** How many gifts and vouchers the user can still use. */
export const countUsable = (won: unknown, bought: unknown, data: unknown): number =>
  rowsOf<GiftBoxTransaction>(won).filter(isOpen).length +
  rowsOf<PartnerVoucherTransaction>(bought).reduce((sum, one) => sum + usableItems(one), 0) +
  rowsOf<TeleGift>(data).filter(({ status }) => status === 'EXCHANGED').length;

/** Undefined until all three lists have come. */
export function useUsableVouchers(): number | undefined {
  const { danhSachQua, myGifts, teleGifts } = useAppSelector(({ loyalty }) => loyalty);
  const asked = [useKnown(thunkGetDanhSachQua), useKnown(loadMyGifts), useKnown(thunkGetMyTeleVouchers)];
  const isKnown = asked.every(({ here }) => here);
  const logged = useLogged();
  // Some end with the day.
  useToday();
  return logged && !isKnown ? undefined : countUsable(danhSachQua, myGifts, teleGifts);
}
