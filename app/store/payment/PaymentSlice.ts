import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { readDate } from '@/utils/readDate';
import { readDayFirst } from '@/utils/readDayFirst';
import { rowsOf } from '@/services/http/rowsOf';
import { replies } from '@/store/replies';
import type { thunkGetPaymentHistory_v2 } from './operations';
import type { Lifetimes } from '@/store/lifetimes';
import { vietnamTime } from '@/utils/vietnamTime';

/** One top-up or payment. */
export interface PaymentHistoryRecord {
  /** "recharge" is a scratch card. */
  payment_type: 'payment' | 'recharge' | (string & {});
  time: string;
  timeReceiveFromClient?: string;
  amount?: number | string;
  paymentAmount?: number | string;
  totalAmount?: number | string;
  resultTransaction?: string;
  paymentMethodText?: string;
  /** Who paid, and whose number was topped up. */
  phonePay?: string;
  phonePaid?: string;
  cardType?: string;
  bank?: string;
  resultFromBackend?: string;
  can_request_invoice?: number | boolean;
}

/** How a payment at the bank has ended. */
export interface BankReport {
  /** It has left before, and perhaps arrived. */
  isTold: boolean;
  transactionNo?: string;
  transactionStatus?: string;
  phone?: string;
  amount?: number;
  method?: string;
  prepaidToken?: string;
}

export interface OrderOnItsWay {
  /** The shop finds it by the buyer's phone number. */
  contact: string;
  /** Who had used the phone before this visitor, if anybody had. */
  lastUser?: string;
  /** Its buyer has given it up as unpaid. Only that it is paid for all the same is news to them. */
  isLeft?: boolean;
}

/** What whoever takes the money of an order is asked by. */
export interface PaymentOfOrder {
  orderCode: string;
  /** The way to pay, and the gateway's references. */
  paymentChannel?: string;
  vnp_TxnRef?: string;
  vnp_PayDate?: string;
  /** The page of this payment has said that it was refused, and why. */
  refusal?: string;
  /** Whoever takes the money has called the order paid. */
  isPaid?: boolean;
  /** So has the shop, since the moment of this note. */
  isBooked?: boolean;
}

interface Money {
  /** Tells it from the others of its kind. */
  key: string;
  /** Whose; empty for a visitor. Nobody else may hear of it, or repeat it. */
  user: string;
  at: number;
}

/** Money that is under way until its end is known. It outlives the app and the login. */
export type UnderWay =
  /** It has left for the server, and nobody can say yet what became of it. */
  | (Money & { kind: 'try'; what: null })
  /** A payment at the bank: the server hasn't heard yet how it ended. */
  | (Money & { kind: 'report'; what: BankReport })
  /** An order of SIMs, by their numbers: the buyer hasn't heard yet what became of it. */
  | (Money & { kind: 'order'; what: OrderOnItsWay })
  /** A payment of an order, or that the order has been called paid. */
  | (Money & { kind: 'payment'; what: PaymentOfOrder });

export interface PaymentState {
  underWay: UnderWay[];
  paymentHistory: PaymentHistoryRecord[];
  loadingState: 'idle' | 'loading';
  pageId?: string | number;
  nextPageId?: string | number;
}

const initialState: PaymentState = { underWay: [], paymentHistory: [], loadingState: 'idle' };

function normalise(row: PaymentHistoryRecord): PaymentHistoryRecord {
  if (row.payment_type === 'payment') {
    const time = readDate(row.timeReceiveFromClient) ?? readDayFirst(row.timeReceiveFromClient);
    return time ? { ...row, time: vietnamTime(time) } : row;
  }
  if (row.payment_type !== 'recharge') return row;
  const time = readDayFirst(row.time);
  return {
    ...row,
    time: time ? vietnamTime(time) : row.time,
    paymentAmount: row.amount,
    resultTransaction: 'Giao dịch thành công',
    paymentMethodText: 'Thẻ cào',
  };
}

export const paymentLifetimes: Lifetimes<PaymentState> = {
  // In entries of their own: see `persistence/money`.
  underWay: 'always, unstored',
  paymentHistory: 'untilOtherUser, unstored',
  loadingState: 'untilOtherUser, unstored',
  pageId: 'untilOtherUser, unstored',
  nextPageId: 'untilOtherUser, unstored',
};

/** After a day (ms) whoever does the same again means it: what was done stands in their lists by then. */
export const LAPSES = 24 * 3600_000;

/** A report is owed until the server has heard it, and only the shop ends what the bank has called paid. */
const hasLapsed = (one: UnderWay, now: number) =>
  one.kind === 'try'
    ? now - one.at >= LAPSES
    : // Nobody confirms a payment after a month.
      one.kind === 'payment' && !one.what.isPaid && now - one.at >= 30 * LAPSES;

const isSame = (one: Pick<UnderWay, 'kind' | 'key'>) => (other: UnderWay) =>
  other.kind === one.kind && other.key === one.key;

export const PaymentSlice = createSlice({
  name: 'slice/paymentSlice',
  initialState,
  reducers: {
    note(state, { payload }: PayloadAction<UnderWay>) {
      const all = state.underWay.filter((one) => !hasLapsed(one, payload.at));
      const i = all.findIndex(isSame(payload));
      if (i < 0) all.push(payload);
      else all[i] = payload;
      state.underWay = all;
    },
    settle(state, { payload }: PayloadAction<Pick<UnderWay, 'kind' | 'key'>>) {
      const isIt = isSame(payload);
      state.underWay = state.underWay.filter((one) => !isIt(one));
    },
  },
  extraReducers: (builder) =>
    replies(builder)<typeof thunkGetPaymentHistory_v2>(
      'payment/get-payment-history-v2',
      (state, { data }) => {
        if (!Array.isArray(data)) return;
        const rows = rowsOf<PaymentHistoryRecord>(data).map(normalise);
        state.paymentHistory = rows.sort((a, b) => String(b.time).localeCompare(String(a.time)));
      },
      {
        loading: (state) => state,
        after: (state, pageId) => {
          state.pageId = pageId;
        },
      },
    ),
});

export const PaymentActions = PaymentSlice.actions;
