import { Const } from '@/constants/Const';
import { TransactionApi } from '@/services/api/TransactionApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import type { Page } from '@/utils/Pages';
import { readDayFirst } from '@/utils/readDayFirst';
import { vietnamTime } from '@/utils/vietnamTime';
import type { DateRange } from './dateRange';

export interface PackageChargeRecord {
  time: string;
  /** 6 is a registration, anything else a renewal. */
  type?: number | string;
  name?: string;
  charge?: number | string;
}

const newestFirst = (rows: PackageChargeRecord[]) =>
  rows
    .map((one) => {
      const time = readDayFirst(one.time);
      return { ...one, time: time ? vietnamTime(time) : '' };
    })
    .sort((a, b) => (a.time < b.time ? 1 : a.time > b.time ? -1 : 0));

/**
 * The charges of the first of these months that has any, and the months that are left. One that the server refuses,
 * such as a month that is still to come, keeps no other from the user: it is asked for once more at the end.
 */
export async function askCharges(
  months: DateRange[],
): Promise<Page<PackageChargeRecord, DateRange[]> | ApiResponse> {
  const refused: DateRange[] = [];
  let refusal: ApiResponse | null = null;
  for (const [i, month] of months.entries()) {
    const { Package } = Const.billType;
    const reply = await TransactionApi.getDetailHistoriesByDate(month.from, month.to, Package);
    if (reply.answered === false) return reply;
    if (!isSuccess(reply)) {
      refused.push(month);
      refusal = reply;
      continue;
    }
    const rows = newestFirst(rowsOf<PackageChargeRecord>(reply.data));
    const left = [...months.slice(i + 1), ...refused];
    if (rows.length) return { rows, next: left.length ? left : undefined };
  }
  return refusal ?? { rows: [] };
}
