import dayjs, { type Dayjs } from 'dayjs';
import { vietnamMoment } from './vietnamTime';

const FORM = /^(\d{1,2})\/(\d{1,2})\/(\d{4})(?:\s+(\d{1,2}):(\d{2})(?::(\d{2}))?)?$/;

/** A time in Vietnam as servers write it, "DD/MM/YYYY HH:mm:ss"; null for any other text. */
export function readDayFirst(value: unknown): Dayjs | null {
  const parts = typeof value === 'string' ? FORM.exec(value.trim()) : null;
  if (!parts) return null;
  const [day, month, year, hour = 0, minute = 0, second = 0] = parts
    .slice(1)
    .map((part) => Number(part ?? 0));
  const asUtc = new Date(Date.UTC(year, month - 1, day));
  const exists = asUtc.getUTCDate() === day && asUtc.getUTCMonth() === month - 1;
  return exists ? dayjs(vietnamMoment(year, month - 1, day, hour, minute, second)) : null;
}
