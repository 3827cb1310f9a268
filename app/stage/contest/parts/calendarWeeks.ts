import dayjs from 'dayjs';
import { daysAfter, today } from '@/utils/vietnamTime';

/** The week before this one, and this one. Weeks begin on Monday, whatever the language. */
export function calendarWeeks(day = today()) {
  const monday = daysAfter(day, -((dayjs(day).day() + 6) % 7));
  return [daysAfter(monday, -7), monday].map((start) => ({
    startTime: `${start} 00:00:00`,
    endTime: `${daysAfter(start, 6)} 23:59:59`,
  }));
}

/** A link's number or text; this week without one, and for a week that isn't among the two. */
export function weekIndexOf(given: unknown) {
  const index = given === undefined || given === null || given === '' ? 1 : Number(given);
  return index === 0 ? 0 : 1;
}
