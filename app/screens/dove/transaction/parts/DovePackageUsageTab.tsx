import { useEffect } from 'react';
import { Const } from '@/constants/Const';
import { useList } from '@/hooks/useList';
import { TransactionApi } from '@/services/api/TransactionApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import DayList from '@/shared/components/lists/DayList';
import { localTime } from '@/store/now';
import { readDayFirst } from '@/utils/readDayFirst';
import AmountRow from './AmountRow';
import { monthsOf, type DateRange } from './dateRange';

interface PackageChargeRecord {
  time: string;
  /** 6 is a registration, anything else a renewal. */
  type?: number | string;
  name?: string;
  charge?: number | string;
}

const REGISTERED = 6;

const row = ({ type, name, time, charge }: PackageChargeRecord) => (
  <AmountRow
    title={`${Number(type) === REGISTERED ? 'Đăng ký gói' : 'Gia hạn gói'} ${name ?? ''}`}
    time={time}
    amount={charge}
  />
);

const newestFirst = (rows: PackageChargeRecord[]) =>
  rows
    .map((one) => {
      const time = readDayFirst(one.time);
      return { ...one, time: time ? localTime(time) : '' };
    })
    .sort((a, b) => (a.time < b.time ? 1 : a.time > b.time ? -1 : 0));

/** What packages took from the main account, month by month. */
export default function DovePackageUsageTab({ from, to }: DateRange) {
  const list = useList<PackageChargeRecord>(
    async (start = 0) => {
      const months = monthsOf({ from, to });
      // Months without a charge bring no rows: go on to one that does.
      for (let i = start; i < months.length; i++) {
        const { Package } = Const.billType;
        const reply = await TransactionApi.getDetailHistoriesByDate(months[i].from, months[i].to, Package);
        if (!isSuccess(reply)) return null;
        const rows = newestFirst(rowsOf<PackageChargeRecord>(reply.data));
        if (rows.length) return { rows, next: i + 1 < months.length ? i + 1 : undefined };
      }
      return { rows: [] };
    },
    { question: [from, to] },
  );

  // All months of the range are asked for, one after the other, whether the user scrolls or not.
  const { status, more } = list;
  useEffect(() => {
    if (status === 'more') void more();
  }, [status, more]);

  return <DayList list={list} rowHeight={68} row={row} />;
}
