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

/** How a payment at the bank has ended, until the server has heard it. */
export interface BankReport {
  id: string;
  /** Who paid: nobody else may report it. */
  user: string;
  /** It has left before, and perhaps arrived. */
  isTold: boolean;
  transactionNo?: string;
  transactionStatus?: string;
  phone?: string;
  amount?: number;
  method?: string;
  prepaidToken?: string;
}

/** What costs or counts and has left for the server, until somebody can say what became of it. */
export interface Begun {
  /** Whose, and what it is about. */
  key: string;
  at: number;
}

export interface PaymentState {
  reports: BankReport[];
  begun: Begun[];
  paymentHistory: PaymentHistoryRecord[];
  loadingState: 'idle' | 'loading';
  pageId?: string | number;
  nextPageId?: string | number;
}

const initialState: PaymentState = { reports: [], begun: [], paymentHistory: [], loadingState: 'idle' };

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
  reports: 'always',
  begun: 'always',
  paymentHistory: 'untilOtherUser, unstored',
  loadingState: 'untilOtherUser, unstored',
  pageId: 'untilOtherUser, unstored',
  nextPageId: 'untilOtherUser, unstored',
};

/** Nobody comes back to older ones. */
const MOST_BEGUN = 20;

export const PaymentSlice = createSlice({
  name: 'slice/paymentSlice',
  initialState,
  reducers: {
    oweReport: (state, { payload }: PayloadAction<BankReport>) => void state.reports.push(payload),
    tellReport(state, { payload }: PayloadAction<string>) {
      for (const report of state.reports) if (report.id === payload) report.isTold = true;
    },
    dropReport(state, { payload }: PayloadAction<string>) {
      state.reports = state.reports.filter(({ id }) => id !== payload);
    },
    begin(state, { payload }: PayloadAction<Begun>) {
      state.begun = [...state.begun.filter(({ key }) => key !== payload.key), payload].slice(-MOST_BEGUN);
    },
    endBegun(state, { payload }: PayloadAction<string>) {
      state.begun = state.begun.filter(({ key }) => key !== payload);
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
