import { TransactionApi } from '@/services/api/TransactionApi';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

export interface UsageQuestion {
  /** Counts from 0. */
  month: number;
  year: number;
  /** One of `Const.billType`. */
  type: number;
  /** Second-factor token that calls and messages ask for. */
  tokenOtp?: string | null;
}

export const thunkGetLastSixMonthsHistory = createAppAsyncThunk(
  'transaction/get-last-six-month-history',
  () => TransactionApi.getHistories(),
);

export const thunkGetUsageDetail = createAppAsyncThunk(
  'transaction/get-usage-detail',
  ({ month, year, type, tokenOtp }: UsageQuestion) =>
    TransactionApi.getDetailHistories(month, year, type, tokenOtp ?? null),
);
