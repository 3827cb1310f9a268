import dayjs, { type Dayjs } from 'dayjs';
import { vietnamMoment } from './vietnamTime';

const ISO =
  /^(\d{4})(?:-(\d\d)(?:-(\d\d)(?:[T ](\d\d):(\d\d)(?::(\d\d)(?:[.,](\d+))?)?(?: ?(Z|[+-]\d\d:?\d\d))?)?)?)?$/;
const MAIL = /^([A-Za-z]{3},? )?\d{1,2} [A-Za-z]{3} \d{2,4} \d{2}:\d{2}(:\d{2})? ?([A-Z]{1,4}|[+-]\d{4})?$/;
/** A date as the engines write it: "Tue Dec 22 2026 20:45:00 GMT+0700". */
const WRITTEN = /^[A-Za-z]{3} [A-Za-z]{3} \d{2} \d{4} \d{2}:\d{2}:\d{2} GMT[+-]\d{4}( \(.*\))?$/;

/** The engines of phones and browsers differ over ISO texts with a blank, and 31 February would become March. */
function readIso(parts: RegExpExecArray): Date | null {
  const [year, month, day, hour, minute, second] = parts
    .slice(1, 7)
    .map((part, i) => Number(part ?? (i < 3 ? 1 : 0)));
  const ms = Number((parts[7] ?? '').padEnd(3, '0').slice(0, 3));
  const offset = parts[8];
  const asUtc = new Date(Date.UTC(year, month - 1, day, hour, minute, second, ms));
  const exists =
    asUtc.getUTCMonth() === month - 1 && asUtc.getUTCDate() === day && minute < 60 && second < 60;
  if (!exists) return null;
  if (!offset) return vietnamMoment(year, month - 1, day, hour, minute, second, ms);
  const [hours = 0, minutes = 0] = (offset.match(/\d\d/g) ?? []).map(Number);
  const ahead = (hours * 60 + minutes) * (offset.startsWith('-') ? -1 : 1);
  return new Date(asUtc.getTime() - ahead * 60_000);
}

/**
 * A date, a timestamp, or a date as text: ISO, of a mail, or as an engine writes it; null for anything else. A text
 * without a zone tells Vietnam's time. What it gives is a moment in the phone's zone: its hour is for people to read,
 * its day is `vietnamDay(...)`.
 */
export function readDate(value: unknown): Dayjs | null {
  let given: Date | number | Dayjs | null = null;
  if (typeof value === 'string') {
    const text = value.trim();
    const iso = ISO.exec(text);
    if (iso) given = readIso(iso);
    else if (MAIL.test(text) || WRITTEN.test(text)) given = new Date(text);
  } else if (value instanceof Date || typeof value === 'number' || dayjs.isDayjs(value)) given = value;
  const date = given === null ? null : dayjs(given);
  return date?.isValid() ? date : null;
}
