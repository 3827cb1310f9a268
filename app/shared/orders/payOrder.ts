import { SubscriberApi, type OrderPayment, type SimOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import { readConfig } from '@/store/app/readConfig';
import { plainAddress } from '@/utils/plainAddress';
import { isCancelled, isPaid } from './orderStatus';
import { notePaid, paymentsOf, withPaid } from './payments';
import { CASH } from './readOffers';

/** The screen that began the payment under way: it tells how it ends. */
export const payer: { current: object | null } = { current: null };

/** The order that is being paid, as far as it is known. */
export type HeldOrder = Partial<SimOrder>;

interface Repayment {
  orderCode: string;
  amount: number;
  method: string;
  /** Presses the button once more. */
  again: () => void;
}

/**
 * Asks the shop for another payment of an order. Null: there is none, and the buyer knows why. In cash nothing is left
 * to be done after it, so a lost reply is looked into before anybody hears that it failed.
 */
export async function requestPayment(repayment: Repayment): Promise<OrderPayment | null> {
  const { orderCode, amount, method, again } = repayment;
  // Its page says that there is no way to pay now.
  if (!method) return null;
  const send = () => SubscriberApi.repayOrder(orderCode, amount, method);
  let reply: ApiResponse<OrderPayment> | null;
  if (method === CASH) {
    const outcome = await sendForSure({
      key: `order ${orderCode} for cash`,
      wish: null,
      spends: true,
      send,
      ask: () => SubscriberApi.detailOrder(orderCode),
      isDone: ({ data }) => data?.paymentChannel === CASH,
      again,
      what: 'đổi sang thanh toán khi nhận hàng',
    });
    if (outcome.is !== 'done') return null;
    reply = outcome.reply;
  } else reply = await send();
  if (!reply) return { orderCode };
  if (isSuccess(reply) && reply.data) return { ...reply.data, orderCode };
  if (isSuccess(reply)) tellUntold(reply);
  return null;
}

/** How a payment ended. `unknown`: nobody could say, or (`isAnswered`) the shop knows of no payment. */
export type PaymentState =
  | { is: 'paid' | 'cash' | 'cancelled' }
  | { is: 'unknown'; isAnswered: boolean }
  | { is: 'open'; reason: string };

const unknown = ({ answered }: ApiResponse): PaymentState => ({
  is: 'unknown',
  isAnswered: answered !== false,
});

interface Taker {
  /** As the shop calls the ways to pay that lead here. The first one is also the name of the page. */
  methods: string[];
  /** The page that takes the money. */
  page: (payment: OrderPayment) => { url?: string; orderCode?: string; txnRef?: string; transDate?: string };
  /** Opens the payment in an app of its own, which takes the money instead where the phone has it. */
  app?: (payment: OrderPayment) => string | undefined;
  /** Asks the shop what became of a payment. `isBack`: a link has handed the buyer back. */
  ask: (order: HeldOrder, isBack: boolean) => Promise<PaymentState>;
}

/**
 * What closes the page. `read`: what its last address says of the payment. `orderType`: of the link that hands the buyer
 * back, which the app sends as well as the page.
 */
type Way = Taker &
  ({ read: (address: string) => PaymentState | null; orderType: null } | { read: null; orderType: string });

const atGateway = (status: unknown, code: unknown): PaymentState =>
  status === '00' ? { is: 'paid' } : { is: 'open', reason: `Lỗi thanh toán VNPAY mã: ${String(code)}` };

/** Who takes the money of an order. Cash, and what this app doesn't know, has nobody who does. */
export const ways: Way[] = [
  {
    methods: ['MOMO'],
    page: ({ payUrl: url, orderCode }) => ({ url, orderCode }),
    app: ({ deepLink }) => deepLink,
    read: null,
    async ask({ orderCode = '' }, isBack) {
      const reply = await SubscriberApi.detailMOMOTrans(orderCode);
      if (!isSuccess(reply) || !reply.data) return unknown(reply);
      const { resultCode, message } = reply.data;
      if (Number(resultCode ?? NaN) === 0) return { is: 'paid' };
      const code = `Lỗi thanh toán MOMO mã: ${resultCode}`;
      return { is: 'open', reason: isBack ? code : (message ?? code) };
    },
    orderType: 'momo_wallet',
  },
  {
    methods: ['VNPAY', 'QR', 'ATM', 'VISA'],
    page: ({ urlPay: url, orderInfo: orderCode, txnRef, createDate: transDate }) => ({
      url,
      orderCode,
      txnRef,
      transDate,
    }),
    read(address) {
      const { urlVnpayIpnRediect: end } = readConfig();
      if (!end || !plainAddress(address).startsWith(plainAddress(String(end)))) return null;
      const query = new URLSearchParams(address.split('?')[1]);
      return atGateway(query.get('vnp_TransactionStatus'), query.get('vnp_ResponseCode'));
    },
    async ask({ vnp_TxnRef, vnp_PayDate = '' }) {
      if (!vnp_TxnRef) return { is: 'unknown', isAnswered: true };
      const reply = await SubscriberApi.detailVNPAYOrder(vnp_TxnRef, vnp_PayDate);
      if (!isSuccess(reply) || !reply.data) return unknown(reply);
      return atGateway(reply.data.vnp_TransactionStatus, reply.data.vnp_ResponseCode);
    },
    orderType: null,
  },
];

export const wayOf = (method = '') => ways.find(({ methods }) => methods.includes(method));

/** The order whose buyer comes back with this link from whoever took the money; null for any other link. */
export function readReturn(address: string): HeldOrder | null {
  // Some phones hand the wallet's own query on behind ours.
  const query = new URLSearchParams(address.split(/[?#]/)[1]);
  const way = ways.find(({ orderType }) => orderType && orderType === query.get('orderType'));
  return way ? { paymentChannel: way.methods[0], orderCode: query.get('orderInfo') ?? undefined } : null;
}

/** Asks about all payments of an order: the one at hand, and those that this phone remembers. */
export async function askPayments(order: HeldOrder): Promise<PaymentState[]> {
  const { orderCode = '' } = order;
  const begun = paymentsOf(orderCode).map(({ what }) => what);
  if (begun.some((one) => one.isPaid)) return [{ is: 'paid' }];
  const payments = new Map<string, () => Promise<PaymentState>>();
  for (const one of [...begun, order]) {
    const way = wayOf(one.paymentChannel);
    if (way) payments.set(`${way.methods[0]} ${one.vnp_TxnRef ?? ''}`, () => way.ask(one, false));
  }
  const states = await Promise.all([...payments.values()].map((ask) => ask()));
  if (states.some(({ is }) => is === 'paid')) notePaid(orderCode);
  return states;
}

/**
 * Whether an order still waits for its money (`open`). It may have been paid for by any of its payments, one that was
 * finished in another app or after its page was closed; or it is `cancelled`, or for `cash` at the door. Without an
 * answer, the reply that should have brought it: no further payment may start.
 */
export async function askOrder(
  order: HeldOrder,
): Promise<'open' | 'paid' | 'cash' | 'cancelled' | ApiResponse> {
  const [detail, payments] = await Promise.all([
    SubscriberApi.detailOrder(order.orderCode ?? ''),
    askPayments(order),
  ]);
  const wasSeen = payments.some(({ is }) => is === 'paid');
  const { status, paymentStatus, paymentChannel } = (detail.data && withPaid(detail.data)) ?? {};
  if (isCancelled(status)) return 'cancelled';
  if (wasSeen || isPaid(paymentStatus)) return 'paid';
  if (!isSuccess(detail)) return detail;
  if (paymentChannel === CASH) return 'cash';
  const isUnclear = payments.some((payment) => payment.is === 'unknown' && !payment.isAnswered);
  return isUnclear ? { answered: false } : 'open';
}
