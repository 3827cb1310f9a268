import { parseBoolean } from '@/utils/parseBoolean';
import { withoutNulls } from '@/utils/withoutNulls';

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const kindOf = (value: unknown) =>
  value === undefined
    ? 'nothing'
    : typeof value !== 'object'
      ? 'plain'
      : Array.isArray(value)
        ? 'list'
        : 'record';

/**
 * The record without its nulls, and with the fields of `like` in their form: what the server sent as something else is as
 * in `like`, a number where a text belongs is one, and a flag is what its text says. A list there may hold one record: that
 * is how each of its own is.
 */
export function inForm<Row extends object>(sent: Row, like: Partial<Row> = {}): Row {
  const row = withoutNulls(sent);
  const mended = Object.entries(like).flatMap<[string, unknown]>(([key, sample]) => {
    const value = (row as Fields)[key];
    if (Array.isArray(sample) && sample.length) return [[key, rowsOf(value, undefined, sample[0] as Fields)]];
    if (kindOf(value) !== kindOf(sample)) return [[key, sample]];
    if (typeof value === typeof sample) return [];
    if (typeof sample === 'boolean') return [[key, parseBoolean(value)]];
    return typeof sample === 'string' ? [[key, String(value)]] : [];
  });
  return mended.length ? { ...row, ...Object.fromEntries(mended) } : row;
}

/**
 * The records of a list that have their id. Servers send a null or a text among them now and then, and what enters
 * the state is stored: one broken entry would break every later start. Name in `like` the fields that are read
 * without a second look.
 */
export function rowsOf<Row extends object>(
  value: unknown,
  id?: keyof Row & string,
  like: Partial<Row> = {},
): Row[] {
  if (!Array.isArray(value)) return [];
  const hasId = (row: unknown): row is Row => {
    if (!isRecord(row)) return false;
    const key = id === undefined ? 1 : row[id];
    return typeof key === 'number' || (typeof key === 'string' && key !== '');
  };
  return (value as unknown[]).filter(hasId).map((row) => inForm(row, like));
}
