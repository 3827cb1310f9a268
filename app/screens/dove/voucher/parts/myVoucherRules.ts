import dayjs from 'dayjs';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { rowsOf } from '@/services/http/rowsOf';
import { giftDeadline, isPast } from '@/shared/vouchers/giftBox';
import { voucherStateOf, type VoucherState } from '@/shared/vouchers/voucherState';
import type { ExchangedVoucherItem, PartnerVoucherTransaction, TeleGift } from '@/store/loyalty/LoyaltySlice';
import { serverNow } from '@/utils/serverTime';

export const TABS = [
  ['all', 'Tất cả'],
  ['expiring', 'Sắp hết hạn'],
  ['usable', 'Sẵn sàng sử dụng'],
  ['used', 'Đã sử dụng'],
  ['expired', 'Đã hết hạn'],
  ['tele', 'Voucher data'],
] as const;
export type VoucherTab = (typeof TABS)[number][0];

/** So long before its deadline a won gift counts as expiring. */
const SOON = 15;

export function showsGift(gift: GiftBoxTransaction, tab: VoucherTab): boolean {
  const { status } = gift;
  const deadline = giftDeadline(gift);
  const isExpired = status === 'EXPIRED' && isPast(deadline);
  if (tab === 'all') return true;
  if (tab === 'usable') return status === 'APPROVE';
  if (tab === 'used') return status === 'RECEIVED';
  if (tab === 'expired') return isExpired;
  if (tab === 'tele' || !deadline || status === 'RECEIVED' || isExpired) return false;
  const now = dayjs(serverNow());
  return !deadline.isBefore(now) && !deadline.subtract(SOON, 'hour').isAfter(now);
}

export const showsData = ({ status }: TeleGift, tab: VoucherTab): boolean =>
  tab === 'all' ||
  tab === 'tele' ||
  (tab === 'usable' && status !== 'USED') ||
  (tab === 'used' && status === 'USED');

export interface PartnerItem {
  transaction: PartnerVoucherTransaction;
  item: ExchangedVoucherItem;
  state: VoucherState;
}

/** Each voucher of each exchange. */
export const partnerItems = (bought: unknown, days: unknown): PartnerItem[] =>
  rowsOf<PartnerVoucherTransaction>(bought).flatMap((transaction) =>
    rowsOf<ExchangedVoucherItem>(transaction.gifts, 'cart_detail_id').map((item) => ({
      transaction,
      item,
      state: voucherStateOf(transaction, item, days),
    })),
  );

export const showsPartner = ({ state }: PartnerItem, tab: VoucherTab): boolean =>
  tab === 'all' || tab === state || (tab === 'usable' && state === 'expiring');

/** What is left to prove who has won: "27 giờ 5 phút", " 45 phút", "3 giờ "; empty in the last minute and after it. */
export function timeLeft(gift: GiftBoxTransaction): string {
  const deadline = giftDeadline(gift);
  const minutes = deadline ? Math.max(0, deadline.diff(dayjs(serverNow()), 'minute')) : 0;
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  return minutes ? `${hours ? `${hours} giờ` : ''} ${rest ? `${rest} phút` : ''}` : '';
}

const LABELS: Record<string, string> = {
  WAITING_VERIFY: 'Chờ xác minh',
  WAITING_ADMIN: 'Chờ Velkor xác minh',
  VERIFY_FAILED: 'Xác minh thất bại',
  ADMIN_REJECT: 'Bị từ chối',
  NOT_REQUIRE_VERIFY: 'Không yêu cầu xác minh',
  RECEIVED: 'Đã nhận',
  WAITING_OTP: 'Chờ xác nhận OTP',
  WAITING_USER_SIGN: 'Chờ ký',
  APPROVE: 'Velkor đã xác minh',
};

export const stateLabel = ({ status }: GiftBoxTransaction) => LABELS[status] ?? 'Không xác định';

export function giftLabel(gift: GiftBoxTransaction): string {
  const { status } = gift;
  if (status === 'EXPIRED') return kindOf(gift) === SET ? 'Quà đã được rút về kho' : 'Quà đã rút về kho';
  const left = status === 'WAITING_VERIFY' && timeLeft(gift);
  return left ? `Hạn xác minh còn ${left}` : stateLabel(gift);
}

/** Kinds of rewards: a thing that is collected in a shop, and a set that comes by post. */
export const THING = 1;
export const SET = 2;
export const kindOf = (gift: GiftBoxTransaction) => Number(gift.GIFT_BOX_REWARD?.type);
