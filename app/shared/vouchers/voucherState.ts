import { rowsOf } from '@/services/http/rowsOf';
import type { ExchangedVoucherItem, PartnerVoucherTransaction } from '@/store/loyalty/LoyaltySlice';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { readDayFirst } from '@/utils/readDayFirst';
import { sameId } from '@/utils/sameId';
import { daysAfter, today, vietnamDay } from '@/utils/vietnamTime';

/** What the partner says of one voucher. */
export interface VoucherItemState {
  /** The voucher's `cart_detail_id`. */
  id: string | number;
  deliveryCode?: number;
  /** The same in words. */
  delivery?: string;
}

type Transaction = Pick<PartnerVoucherTransaction, 'itemStates' | 'usageStatus'> | null | undefined;
type Item = Pick<ExchangedVoucherItem, 'cart_detail_id' | 'expired'> | null | undefined;

const USED_THERE = 2;
const EXPIRED_THERE = 4;

/** A list, or JSON text of a list or of a record with the states as its values. */
const statesOf = (given: unknown): VoucherItemState[] =>
  rowsOf(isJSONStringified(given) ? Object.values(JSON.parse(given) as object) : given, 'id');

export const itemStateOf = (transaction: Transaction, item: Item) =>
  statesOf(transaction?.itemStates).find(({ id }) => sameId(id, item?.cart_detail_id));

/** The partner has closed it: nobody can mark it any more. Only the numbers say so, no text of the same digit. */
export const isFinal = (state: VoucherItemState | undefined) =>
  state?.deliveryCode === USED_THERE || state?.deliveryCode === EXPIRED_THERE;

/** Whether its owner has marked a voucher as used. Servers write 0 and 1 as numbers or as texts. */
export const isMarked = (usageStatus: unknown) => Boolean(usageStatus) && String(usageStatus) !== '0';

export type VoucherState = 'used' | 'expired' | 'expiring' | 'usable';

/** How many days before its last one a voucher counts as expiring, unless the configuration says otherwise. */
export const EXPIRING_IN_DAYS = 7;

/**
 * A voucher's state now. One mark of its owner covers all vouchers of an exchange. One that the partner has closed
 * counts as used, whatever closed it. It is to be used before the day that it names.
 */
export function voucherStateOf(
  transaction: Transaction,
  item: Item,
  days: unknown = EXPIRING_IN_DAYS,
): VoucherState {
  if (isMarked(transaction?.usageStatus) || isFinal(itemStateOf(transaction, item))) return 'used';
  const end = readDayFirst(item?.expired);
  if (!end) return 'usable';
  const lastDay = vietnamDay(end);
  if (lastDay <= today()) return 'expired';
  return lastDay > daysAfter(today(), Number(days ?? EXPIRING_IN_DAYS)) ? 'usable' : 'expiring';
}
