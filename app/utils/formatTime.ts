import dayjs from 'dayjs';
import { readDate } from './readDate';
import { vietnamDay } from './vietnamTime';

/**
 * A time for reading; what can't be read stays as it is. With its hour, a moment is told in the phone's zone. A day
 * alone is Vietnam's, so that a birthday, a card's date or the last day of an offer is the same everywhere.
 */
export function formatTime(value: unknown, pattern = 'HH:mm DD/MM/YYYY'): string {
  if (value === undefined || value === null) return '';
  const moment = readDate(value);
  if (!moment) return String(value);
  return (pattern.includes('H') ? moment : dayjs(vietnamDay(moment))).format(pattern);
}
