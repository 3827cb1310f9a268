import dayjs, { type Dayjs } from 'dayjs';
import { today } from '@/utils/vietnamTime';

/** Both days belong to it, "YYYY-MM-DD". */
export interface DateRange {
  from: string;
  to: string;
}

export interface RangeOption extends DateRange {
  key: string;
  title: string;
}

const DAY = 'YYYY-MM-DD';
const MONTHS = [0, 1, 2, 3];

const whole = (time: Dayjs, unit: 'week' | 'month'): DateRange => ({
  from: time.startOf(unit).format(DAY),
  to: time.endOf(unit).format(DAY),
});

/** What a history shows first. */
export const lastTwoMonths = (now = dayjs(today())): DateRange => ({
  from: now.subtract(2, 'month').format(DAY),
  to: now.format(DAY),
});

/** This week, and four months back from the one in which it ends. */
export function rangeOptions(now = dayjs(today())): RangeOption[] {
  const week = whole(now, 'week');
  const latest = dayjs(week.to).startOf('month');
  return [
    { ...week, key: 'week', title: 'Tuần này' },
    ...MONTHS.map((back) => {
      const month = latest.subtract(back, 'month');
      return { ...whole(month, 'month'), key: month.format('MM/YYYY'), title: month.format('MMMM/YYYY') };
    }),
  ];
}

/** Every month that a range touches, the newest first, each from its first day to its last. */
export function monthsOf({ from, to }: DateRange): DateRange[] {
  const [first, last] = [dayjs(from), dayjs(to)];
  if (!from || !to || last.diff(first, 'month') < 0) return [];
  const back = (last.year() - first.year()) * 12 + last.month() - first.month();
  return Array.from({ length: Math.max(0, back) + 1 }, (_, i) =>
    whole(last.startOf('month').subtract(i, 'month'), 'month'),
  );
}
