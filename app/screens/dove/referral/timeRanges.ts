import dayjs from 'dayjs';

export interface TimeRange {
  title: string;
  /** Local, "YYYY-MM-DD HH:mm:ss". */
  from?: string;
  to?: string;
}

const FORM = 'YYYY-MM-DD HH:mm:ss';

/** The times that the history can be narrowed to, as of today. */
export function timeRanges(): TimeRange[] {
  const to = dayjs().endOf('day').format(FORM);
  const since = (count: number, unit: 'day' | 'month') => ({
    from: dayjs().startOf('day').subtract(count, unit).format(FORM),
    to,
  });
  return [
    { title: 'Tất cả' },
    { title: '1 Tuần gần nhất', ...since(7, 'day') },
    { title: '1 Tháng gần nhất', ...since(1, 'month') },
    { title: '3 Tháng gần nhất', ...since(3, 'month') },
    { title: '6 Tháng gần nhất', ...since(6, 'month') },
  ];
}
