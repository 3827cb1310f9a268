import dayjs from 'dayjs';
import { readDate } from './readDate';

export const isToday = (time: unknown) => Boolean(readDate(time)?.isSame(dayjs(), 'day'));
export const isTodayOrYesterday = (time: unknown) =>
  isToday(time) || Boolean(readDate(time)?.isSame(dayjs().subtract(1, 'day'), 'day'));
