import { readDate } from './readDate';

/** A time for reading; what can't be read stays as it is. */
export function formatTime(value: unknown, pattern = 'HH:mm DD/MM/YYYY'): string {
  if (value === undefined || value === null) return '';
  return readDate(value)?.format(pattern) ?? String(value);
}
