import { useEffect } from 'react';
import { useList } from '@/hooks/useList';
import DayList from '@/shared/components/lists/DayList';
import AmountRow from './AmountRow';
import { monthsOf, type DateRange } from './dateRange';
import { askCharges, type PackageChargeRecord } from './packageCharges';

const REGISTERED = 6;

const row = ({ type, name, time, charge }: PackageChargeRecord) => (
  <AmountRow
    title={`${Number(type) === REGISTERED ? 'Đăng ký gói' : 'Gia hạn gói'} ${name ?? ''}`}
    time={time}
    amount={charge}
  />
);

/** What packages took from the main account, month by month. */
export default function DovePackageUsageTab({ from, to }: DateRange) {
  const list = useList<PackageChargeRecord, DateRange[]>(
    (months = monthsOf({ from, to })) => askCharges(months),
    { question: [from, to] },
  );

  // All months of the range are asked for, one after the other, whether the user scrolls or not.
  const { status, more } = list;
  useEffect(() => {
    if (status === 'more') void more();
  }, [status, more]);

  return <DayList list={list} gap={8} rowHeight={68} row={row} foot="headset" />;
}
