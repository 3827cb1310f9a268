type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const kindOf = (value: unknown) =>
  isNothing(value)
    ? 'nothing'
    : typeof value !== 'object'
      ? 'plain'
      : Array.isArray(value)
        ? 'list'
        : 'record';

const isNothing = (value: unknown) => value === null || value === undefined;

/**
 * The record with the fields of `like` in their form: what the server sent as something else is as in `like`, and a
 * null within a list is left out.
 */
export function inForm<Row extends object>(row: Row, like: Partial<Row>): Row {
  const mended = Object.entries(like).flatMap<[string, unknown]>(([key, sample]) => {
    const value = (row as Fields)[key];
    if (kindOf(value) !== kindOf(sample)) return [[key, sample]];
    return Array.isArray(value) && value.some(isNothing)
      ? [[key, value.filter((one) => !isNothing(one))]]
      : [];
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
