import { GlobalSettings } from '@/constants/GlobalSettings';
import type { SimOrder } from '@/services/api/SubscriberApi';
import { note, underWay } from '@/store/payment/journal';
import { readConfig } from '@/store/app/readConfig';
import { useAppSelector } from '@/store/hooks';
import type { PaymentOfOrder, UnderWay } from '@/store/payment/PaymentSlice';
import { phoneInText } from '@/utils/formatPhoneNumber';
import { serverNow } from '@/utils/serverTime';
import { withNumber } from '@/utils/withNumber';
import { getPaymentStatusStr, isPaid, PAID } from './orderStatus';

const noteFor = (key: string, what: PaymentOfOrder) =>
  note({ kind: 'payment', key, user: String(GlobalSettings.UserId ?? ''), at: serverNow(), what });

/** From here on whoever takes the money can be asked about this payment, whatever happens to the app. */
export const notePayment = (payment: PaymentOfOrder) =>
  noteFor(`${payment.orderCode} ${payment.vnp_TxnRef ?? payment.paymentChannel}`, payment);

/** The order has been seen paid, by whichever of its payments. The shop may book that much later. */
export const notePaid = (orderCode: string) => noteFor(orderCode, { orderCode, isPaid: true });

/** The payments of an order that the shop hasn't booked yet, as far as this phone knows them. */
export const paymentsOf = (orderCode: string | undefined) =>
  underWay('payment').filter(({ what }) => what.orderCode === orderCode);

/** The server's choice of what can be done with an order: its buyer may call. */
const SUPPORT = 1;

type Seen = Pick<SimOrder, 'orderCode' | 'paymentStatus'>;

/**
 * An order as it is: what has been seen paid looks as if the shop had booked it. Nobody pays for it again or takes it
 * back: the shop wouldn't know yet whom to pay back.
 */
export function asSeen<Order extends Seen>(order: Order, money: UnderWay[] = underWay('payment')): Order {
  const wasSeen = money.some(
    ({ kind, what }) => kind === 'payment' && what.isPaid && what.orderCode === order.orderCode,
  );
  if (!wasSeen || isPaid(order.paymentStatus)) return order;
  const paymentStatusStr = getPaymentStatusStr(PAID);
  return { ...order, paymentStatus: PAID, paymentStatusStr, buttonOrderValue: SUPPORT };
}

/** The same on a screen, which is drawn anew as soon as more is known. */
export function useSeen<Order extends Seen | null>(order: Order): Order {
  const money = useAppSelector(({ payment }) => payment.underWay);
  return order && asSeen(order, money);
}

/** What is known of an order's money. `unclear`: somebody who may have taken it doesn't answer. */
export type PaidOrNot = 'paid' | 'unclear' | 'unpaid';

/** Joins the news that an order was cancelled: what to do about its money, if that was taken all the same. */
export function refundWords(money: PaidOrNot) {
  if (money === 'unpaid') return '';
  const { ospHotline } = readConfig();
  const hotline = withNumber('hotline', ospHotline && phoneInText(ospHotline));
  return ` ${money === 'paid' ? 'Bạn' : 'Nếu bạn'} đã trả tiền cho đơn này, hãy gọi ${hotline} để được hỗ trợ hoàn tiền nhé!`;
}
