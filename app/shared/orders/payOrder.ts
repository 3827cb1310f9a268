import { SubscriberApi, type OrderPayment, type SimOrder } from '@/services/api/SubscriberApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import { readConfig } from '@/store/app/readConfig';
import type { PaymentOfOrder } from '@/store/payment/PaymentSlice';
import { isBackAt } from '@/utils/returnAddress';
import { sleep } from '@/utils/sleep';
import { isCancelled, isPaid } from './orderStatus';
import { isSeenPaid, noteBooked, notePaid, paymentsOf, type PaidOrNot } from './payments';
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

/** `reason`, and the words for it, if it was refused. */
interface Money {
  is: PaidOrNot;
  reason?: string;
  words?: string;
}

/** Who answers without an answer to the question knows of no payment. */
const untold = ({ answered }: ApiResponse): Money => ({ is: answered === false ? 'unclear' : 'unpaid' });

interface Taker {
  /** As the shop calls the ways to pay that lead here. The first one is also the name of the page. */
  methods: string[];
  /** The page that takes the money. */
  page: (payment: OrderPayment) => { url?: string; orderCode?: string; txnRef?: string; transDate?: string };
  /** Opens the payment in an app of its own, which takes the money instead where the phone has it. */
  app?: (payment: OrderPayment) => string | undefined;
  /** Asks the shop what became of a payment. */
  ask: (payment: HeldOrder) => Promise<Money>;
}

/**
 * What closes the page. `read`: what its last address says of the payment. `orderType`: of the link that hands the buyer
 * back, which the app sends as well as the page.
 */
type Way = Taker &
  ({ read: (address: string) => Money | null; orderType: null } | { read: null; orderType: string });

const atGateway = (status: unknown, code: unknown): Money =>
  status === '00' ? { is: 'paid' } : { is: 'unpaid', reason: `Lỗi thanh toán VNPAY mã: ${String(code)}` };

/** Who takes the money of an order. Cash, and what this app doesn't know, has nobody who does. */
export const ways: Way[] = [
  {
    methods: ['MOMO'],
    page: ({ payUrl: url, orderCode }) => ({ url, orderCode }),
    app: ({ deepLink }) => deepLink,
    read: null,
    async ask({ orderCode = '' }) {
      const reply = await SubscriberApi.detailMOMOTrans(orderCode);
      if (!isSuccess(reply) || !reply.data) return untold(reply);
      const { resultCode, message: words } = reply.data;
      if (Number(resultCode ?? NaN) === 0) return { is: 'paid' };
      return { is: 'unpaid', reason: `Lỗi thanh toán MOMO mã: ${resultCode}`, words };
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
      if (!isBackAt(address, readConfig().urlVnpayIpnRediect)) return null;
      const query = new URLSearchParams(address.split('?')[1]);
      return atGateway(query.get('vnp_TransactionStatus'), query.get('vnp_ResponseCode'));
    },
    async ask({ vnp_TxnRef, vnp_PayDate = '' }) {
      if (!vnp_TxnRef) return { is: 'unpaid' };
      const reply = await SubscriberApi.detailVNPAYOrder(vnp_TxnRef, vnp_PayDate);
      if (!isSuccess(reply) || !reply.data) return untold(reply);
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

/**
 * The one rule for an order's money: all its payments are asked, the one at hand and those that this phone remembers. One
 * that is paid settles it; one without an answer leaves it unclear, unless its page had said no; only then is it unpaid.
 */
export async function askPayments(order: HeldOrder): Promise<Money> {
  const { orderCode = '' } = order;
  if (isPaid(order.paymentStatus) || isSeenPaid(orderCode)) return { is: 'paid' };
  const begun = paymentsOf(orderCode).map(({ what }) => what);
  const payments = new Map<string, () => Promise<Money>>();
  for (const one of [order, ...begun] as (HeldOrder & PaymentOfOrder)[]) {
    const { paymentChannel, vnp_TxnRef = '', refusal: reason } = one;
    const way = wayOf(paymentChannel);
    if (!way) continue;
    payments.set(`${way.methods[0]} ${vnp_TxnRef}`, async () => {
      const money = await way.ask(one);
      return money.is !== 'paid' && reason ? { is: 'unpaid', reason } : money;
    });
  }
  const all = await Promise.all([...payments.values()].map((ask) => ask()));
  const find = (wanted: Money['is']) => all.find(({ is }) => is === wanted);
  if (find('paid')) notePaid(orderCode);
  return find('paid') ?? find('unclear') ?? all.findLast(({ reason }) => reason) ?? { is: 'unpaid' };
}

/** The shop's record of an order. Soon after it has booked the money, its own word alone counts. */
export async function askShop(orderCode: string) {
  const reply = await SubscriberApi.detailOrder(orderCode);
  if (isPaid(reply.data?.paymentStatus)) noteBooked(orderCode);
  return reply;
}

/** How an order stands. */
export interface OrderState extends Omit<Money, 'is'> {
  /** `open`: it waits for its money. `unheard`: so it does, as far as whoever takes the money knows; the shop is silent. */
  is: 'open' | 'unheard' | 'unclear' | 'paid' | 'cash' | 'cancelled';
  /** Also of a cancelled one. */
  money: PaidOrNot;
  /** The shop's. */
  reply: ApiResponse;
  /** The same with the shop's word, which was too late for this. */
  later?: Promise<OrderState>;
}

/** Who has paid, or taken an order back, waits no longer (ms) for whoever is silent: a slow line needs some seconds. */
const PATIENCE = 10_000;
const inTime = <Answer, Silence>(answer: Promise<Answer>, silence: Silence) =>
  Promise.race([answer, sleep(PATIENCE).then(() => silence)]);

/** Asks everybody how an order stands: only an `open` one may be paid for. */
export async function askOrder(order: HeldOrder): Promise<OrderState> {
  const answer = askShop(order.orderCode ?? '');
  const told = await askPayments(order);
  const read = (reply: ApiResponse<SimOrder>): OrderState => {
    const { status, paymentStatus, paymentChannel } = reply.data ?? {};
    const money = isPaid(paymentStatus) ? 'paid' : told.is;
    const state = { ...told, money, reply };
    if (isCancelled(status)) return { ...state, is: 'cancelled' };
    if (money !== 'unpaid') return { ...state, is: money };
    if (!isSuccess(reply)) return { ...state, is: 'unheard' };
    return { ...state, is: paymentChannel === CASH ? 'cash' : 'open' };
  };
  const reply = await (told.is === 'paid' ? inTime(answer, null) : answer);
  return reply ? read(reply) : { ...read({ answered: false }), later: answer.then(read) };
}

/** Whether the money of an order that was just taken back has been taken all the same. */
export const askTaken = async (order: HeldOrder) =>
  (await inTime(askPayments(order), { is: 'unclear' as const })).is;
