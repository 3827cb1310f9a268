import { createSlice } from '@reduxjs/toolkit';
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

export interface PaymentState {
  paymentHistory: PaymentHistoryRecord[];
  loadingState: 'idle' | 'loading';
  pageId?: string | number;
  nextPageId?: string | number;
}

const initialState: PaymentState = { paymentHistory: [], loadingState: 'idle' };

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
  paymentHistory: 'untilOtherUser, unstored',
  loadingState: 'untilOtherUser, unstored',
  pageId: 'untilOtherUser, unstored',
  nextPageId: 'untilOtherUser, unstored',
};

export const PaymentSlice = createSlice({
  name: 'slice/paymentSlice',
  initialState,
  reducers: {},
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
