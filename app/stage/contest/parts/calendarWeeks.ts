import dayjs from 'dayjs';
import { vietnamTime } from '@/utils/vietnamTime';

/** The week before this one, and this one. Weeks begin on Monday, whatever the language. */
export function calendarWeeks(now = dayjs()) {
  const monday = now.startOf('day').subtract((now.day() + 6) % 7, 'day');
  return [monday.subtract(7, 'day'), monday].map((start) => ({
    startTime: vietnamTime(start),
    endTime: vietnamTime(start.add(7, 'day').subtract(1, 'second')),
  }));
}

/** A link's number or text; this week without one, and for a week that isn't among the two. */
export function weekIndexOf(given: unknown) {
  const index = given === undefined || given === null || given === '' ? 1 : Number(given);
  return index === 0 ? 0 : 1;
}
