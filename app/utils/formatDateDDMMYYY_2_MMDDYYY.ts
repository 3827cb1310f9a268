import dayjs from 'dayjs';
import { today } from './vietnamTime';

/** "DD/MM/YYYY" to "MM/DD/YYYY", whatever separates the parts; today for an empty value. */
export function formatDateDDMMYYY_2_MMDDYYY(value?: string | null): string {
  if (!value) return dayjs(today()).format('MM/DD/YYYY');
  const [, day, month, year] = /^\D*(\d{1,2})\D*(\d{1,2})\D*(\d{4})/.exec(value) ?? [];
  const date = dayjs(`${year}-${month?.padStart(2, '0')}-${day?.padStart(2, '0')}`);
  // A day that the month lacks would roll over into the next one.
  return date.isValid() && date.date() === Number(day) ? date.format('MM/DD/YYYY') : value;
}
