import { GlobalSettings } from '@/constants/GlobalSettings';
import type { SimOrder } from '@/services/api/SubscriberApi';
import { note, settle, underWay } from '@/store/payment/journal';
import type { PaymentOfOrder } from '@/store/payment/PaymentSlice';
import { serverNow } from '@/utils/serverTime';
import { getPaymentStatusStr, isCancelled, isPaid, PAID } from './orderStatus';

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

/** An order as it is: the shop's own word that it is paid or cancelled ends what this phone remembers of its payments. */
export function withPaid<Order extends Pick<SimOrder, 'orderCode' | 'status' | 'paymentStatus'>>(
  order: Order,
): Order {
  const payments = paymentsOf(order.orderCode);
  if (isPaid(order.paymentStatus) || isCancelled(order.status)) payments.forEach(settle);
  else if (payments.some(({ what }) => what.isPaid))
    return { ...order, paymentStatus: PAID, paymentStatusStr: getPaymentStatusStr(PAID) };
  return order;
}
