import dayjs, { type Dayjs } from 'dayjs';

const ISO = /^\d{4}(-\d{2}(-\d{2}([T ]\d{2}:\d{2}(:\d{2}([.,]\d+)?)?( ?(Z|[+-]\d{2}:?\d{2}))?)?)?)?$/;
const MAIL = /^([A-Za-z]{3},? )?\d{1,2} [A-Za-z]{3} \d{2,4} \d{2}:\d{2}(:\d{2})? ?([A-Z]{1,4}|[+-]\d{4})?$/;

/** A date, a timestamp, or an ISO or mail date as text; null for anything else. */
export function readDate(value: unknown): Dayjs | null {
  const readable =
    value instanceof Date || typeof value === 'number' || dayjs.isDayjs(value)
      ? true
      : typeof value === 'string' && (ISO.test(value.trim()) || MAIL.test(value.trim()));
  const date = readable ? dayjs(value as string) : null;
  return date?.isValid() ? date : null;
}
