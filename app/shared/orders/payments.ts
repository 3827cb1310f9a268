import { useSyncExternalStore } from 'react';
import { watchTime } from '@/hooks/useToday';
import type { SimOrder } from '@/services/api/SubscriberApi';
import { note, settle, underWay } from '@/store/payment/journal';
import { readConfig } from '@/store/app/readConfig';
import { useAppSelector } from '@/store/hooks';
import type { PaymentOfOrder, UnderWay } from '@/store/payment/PaymentSlice';
import { phoneInText } from '@/utils/formatPhoneNumber';
import { userNow } from '@/utils/sameLogin';
import { isRecent, serverNow } from '@/utils/serverTime';
import { withNumber } from '@/utils/withNumber';
import { getPaymentStatusStr, isPaid, PAID } from './orderStatus';

const noteFor = (key: string, what: PaymentOfOrder) =>
  note({ kind: 'payment', key, user: userNow(), at: serverNow(), what });

/** From here on whoever takes the money can be asked about this payment, whatever happens to the app. */
export const notePayment = (payment: PaymentOfOrder) =>
  noteFor(`${payment.orderCode} ${payment.vnp_TxnRef ?? payment.paymentChannel}`, payment);

/** What this phone knows of an order's payments. */
export const paymentsOf = (orderCode: string | undefined) =>
  underWay('payment').filter(({ what }) => what.orderCode === orderCode);

const bookedOf = (orderCode: string) => paymentsOf(orderCode).filter(({ what }) => what.isBooked);

/**
 * Whoever takes the money says that the order is paid. The shop may book that much later. What it has booked it may have
 * paid back since: of that, only the shop knows.
 */
export function notePaid(orderCode: string) {
  if (!bookedOf(orderCode).length) noteFor(orderCode, { orderCode, isPaid: true });
}

/** The shop has booked the money. Its first word takes the place of all that is remembered of the order. */
export function noteBooked(orderCode: string) {
  const [booked] = bookedOf(orderCode);
  for (const one of paymentsOf(orderCode)) if (one !== booked) settle(one);
  if (!booked) noteFor(orderCode, { orderCode, isBooked: true });
}

/** The shop's copies may lag behind each other for so long (ms): one still calls unpaid what another one has booked. */
const LAG = 10 * 60_000;
const isFresh = ({ at }: UnderWay) => isRecent(at, LAG);

/**
 * Another payment begins: the shop has paid the earlier one back, and is to book this one, too. Unless it has booked the
 * order while the buyer was on the way to the payment's page, which is told so.
 */
export const forgetBooked = (orderCode: string) =>
  bookedOf(orderCode)
    .filter((one) => !isFresh(one))
    .forEach(settle);

/** Whether an order has been seen paid, whatever the shop says now. */
export const isSeenPaid = (orderCode: string | undefined, money: UnderWay[] = underWay('payment')) =>
  money.some(
    (one) =>
      one.kind === 'payment' &&
      one.what.orderCode === orderCode &&
      (one.what.isPaid || (one.what.isBooked && isFresh(one))),
  );

/** The server's choice of what can be done with an order: its buyer may call. */
const SUPPORT = 1;

type Seen = Pick<SimOrder, 'orderCode' | 'paymentStatus'>;

/**
 * An order as it is: what has been seen paid looks as if the shop had booked it. Nobody pays for it again or takes it
 * back: the shop wouldn't know yet whom to pay back.
 */
export const asSeen = <Order extends Seen>(order: Order, isSeen = isSeenPaid(order.orderCode)): Order =>
  isSeen && !isPaid(order.paymentStatus)
    ? {
        ...order,
        paymentStatus: PAID,
        paymentStatusStr: getPaymentStatusStr(PAID),
        buttonOrderValue: SUPPORT,
      }
    : order;

/** The same on a screen, which is drawn anew as soon as more is known, or counts no longer. */
export function useSeen<Order extends Seen | null>(order: Order): Order {
  const money = useAppSelector(({ payment }) => payment.underWay);
  const isSeen = useSyncExternalStore(watchTime, () => isSeenPaid(order?.orderCode, money));
  return order && asSeen(order, isSeen);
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
