import { readDate } from './readDate';
import { daysAfter, today, vietnamDay } from './vietnamTime';

/** The day in Vietnam of whatever names a time; empty when it can't be read. */
export const dayOf = (time: unknown) => {
  const moment = readDate(time);
  return moment ? vietnamDay(moment) : '';
};

export const isToday = (time: unknown) => dayOf(time) === today();
export const isYesterday = (time: unknown) => dayOf(time) === daysAfter(today(), -1);
