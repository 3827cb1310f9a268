import { PaymentApi } from '@/services/api/PaymentApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

/** The whole list comes at once: the page id is only remembered. */
export const thunkGetPaymentHistory_v2 = createAppAsyncThunk(
  'payment/get-payment-history-v2',
  (_pageId?: string | number) => PaymentApi.getPaymentHistory_v2(),
);

/** Card payments alone, and scratch cards alone. */
export const thunkGetPaymentHistory = createAppAsyncThunk(
  'payment/get-payment-history',
  (pageId?: string | number) => PaymentApi.getPaymentHistory(pageId),
);
export const thunkGetScratchCardPaymentHistory = createAppAsyncThunk(
  'transaction/paymenthistory',
  (pageId?: string | number) => PaymentApi.getScratchCardPaymentHistory(pageId),
);
