import type { MonthlyBill, UsageDetailRecord } from '@/store/transaction/TransactionSlice';
import dayjs from 'dayjs';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { own, post } from './send';

const { baseApiUrl } = EndpointConfig;

const detail = (start_date: string, end_date: string, bill_type: number, token_otp: string | null = null) =>
  post<UsageDetailRecord[]>(
    `${baseApiUrl}/transaction/detail`,
    { start_date, end_date, token_otp, bill_type },
    own,
  );

/** Monthly bills and usage detail. Call and SMS detail need a second-factor token. */
export const TransactionApi = {
  getHistories: () => post<MonthlyBill[]>(`${baseApiUrl}/transaction/history`, null, own),

  /** `month` counts from 0. */
  getDetailHistories(month: number, year: number, bill_type: number, token_otp: string | null = null) {
    // From the month's own first day: today's date may not exist in it.
    const first = dayjs(new Date(year, month, 1));
    return detail(
      first.format('YYYY-MM-DD'),
      first.endOf('month').format('YYYY-MM-DD'),
      bill_type,
      token_otp,
    );
  },

  getDetailHistoriesByDate: detail,
};
