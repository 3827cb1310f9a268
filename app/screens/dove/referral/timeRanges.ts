import dayjs from 'dayjs';
import { today } from '@/utils/vietnamTime';

export interface TimeRange {
  title: string;
  /** In Vietnam, "YYYY-MM-DD HH:mm:ss". */
  from?: string;
  to?: string;
}

/** The times that the history can be narrowed to, as of today. */
export function timeRanges(): TimeRange[] {
  const day = today();
  const to = `${day} 23:59:59`;
  const since = (count: number, unit: 'day' | 'month') => ({
    from: dayjs(day).subtract(count, unit).format('YYYY-MM-DD 00:00:00'),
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
