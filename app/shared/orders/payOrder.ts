import { openOtherApp } from '@/platform/otherApp';
import { appBridge } from '@/services/appBridge';
import { SubscriberApi, type OrderPayment, type SimOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import { isCancelled, isPaid } from './orderStatus';
import { CASH } from './readOffers';

/** The screen that began the payment under way: it tells how it ends. */
export const payer: { current: object | null } = { current: null };

/** The order that is being paid, as far as it is known. */
export type HeldOrder = Partial<SimOrder>;

export const WALLET = 'MOMO';
/** The wallet hands the payer back with a link of this kind, from its app as from its page. */
export const isWalletReturn = (address: string) =>
  new URLSearchParams(address.split('?')[1]).get('orderType') === 'momo_wallet';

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

async function askWallet({ orderCode = '' }: HeldOrder, isBack = false): Promise<PaymentState> {
  const reply = await SubscriberApi.detailMOMOTrans(orderCode);
  if (!isSuccess(reply) || !reply.data) return unknown(reply);
  const { resultCode, message } = reply.data;
  if (Number(resultCode ?? NaN) === 0) return { is: 'paid' };
  const code = `Lỗi thanh toán MOMO mã: ${resultCode}`;
  return { is: 'open', reason: isBack ? code : (message ?? code) };
}

/** When its app has handed the buyer back: a failure is then known by its code. */
export const askReturned = (order: HeldOrder) => askWallet(order, true);

async function askGateway({ vnp_TxnRef = '', vnp_PayDate = '' }: HeldOrder): Promise<PaymentState> {
  const reply = await SubscriberApi.detailVNPAYOrder(vnp_TxnRef, vnp_PayDate);
  if (!isSuccess(reply) || !reply.data) return unknown(reply);
  return readGateway(reply.data.vnp_TransactionStatus, reply.data.vnp_ResponseCode);
}

export const readGateway = (status: unknown, code: unknown): PaymentState =>
  status === '00' ? { is: 'paid' } : { is: 'open', reason: `Lỗi thanh toán VNPAY mã: ${String(code)}` };

interface Way {
  /** Hands a payment to whoever takes the money. `show` opens a page when the screen that pays is in view. */
  open: (payment: OrderPayment, show: (move: () => void) => void) => void | Promise<void>;
  /** Asks the shop what became of it. */
  ask: (order: HeldOrder) => Promise<PaymentState>;
}

/** The wallet's app, if it is on the phone, else its page. */
export const wallet: Way = {
  async open({ orderCode, payUrl: url, deepLink }, show) {
    if (deepLink && (await openOtherApp(deepLink))) return;
    show(() => appBridge.NavigatorUtil?.gotoDovePaymentWebview({ paymentMethod: WALLET, url, orderCode }));
  },
  ask: (order) => askWallet(order),
};

export const gateway: Way = {
  open({ urlPay: url, orderInfo: orderCode, txnRef, createDate: transDate }, show) {
    const page = { paymentMethod: 'VNPAY', url, orderCode, txnRef, transDate };
    show(() => appBridge.NavigatorUtil?.gotoDovePaymentWebview(page));
  },
  ask: askGateway,
};

/** How each method takes the money. Cash, and what this app doesn't know, has nobody who does. */
const ways: Partial<Record<string, Way>> = {
  [WALLET]: wallet,
  VNPAY: gateway,
  QR: gateway,
  ATM: gateway,
  VISA: gateway,
};

export const openPayment = (method: string, payment: OrderPayment, show: (move: () => void) => void) =>
  ways[method]?.open(payment, show);

/**
 * Whether an order still waits for its money (`open`). It may have been paid for by any of its payments, one that was
 * finished in another app or after its page was closed; or it is `cancelled`, or for `cash` at the door. Without an
 * answer, the reply that should have brought it: no further payment may start.
 */
export async function askOrder(
  order: HeldOrder,
): Promise<'open' | 'paid' | 'cash' | 'cancelled' | ApiResponse> {
  const { orderCode = '', paymentChannel, vnp_TxnRef } = order;
  const [detail, payment] = await Promise.all([
    SubscriberApi.detailOrder(orderCode),
    paymentChannel === WALLET ? wallet.ask(order) : vnp_TxnRef ? gateway.ask(order) : null,
  ]);
  if (isCancelled(detail.data?.status)) return 'cancelled';
  if (payment?.is === 'paid' || isPaid(detail.data?.paymentStatus)) return 'paid';
  if (!isSuccess(detail)) return detail;
  if (detail.data?.paymentChannel === CASH) return 'cash';
  return payment?.is === 'unknown' && !payment.isAnswered ? { answered: false } : 'open';
}
