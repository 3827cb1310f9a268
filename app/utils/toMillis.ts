import { readDate } from './readDate';

/** Below this, a number counts seconds: as milliseconds it would lie in 2001. */
const SECONDS = 1e12;

/** The moment that a server names, in milliseconds: a number, its text, a date or a record with one. 0 for none. */
export function toMillis(value: unknown): number {
  if (value === undefined || value === null) return 0;
  if (typeof value === 'object') {
    const { date } = value as { date?: unknown };
    return date ? toMillis(date) : 0;
  }
  if (typeof value !== 'string' && typeof value !== 'number') return 0;
  const number = Number(value);
  if (Number.isFinite(number)) return number < SECONDS ? number * 1000 : number;
  return readDate(value)?.valueOf() ?? 0;
}
