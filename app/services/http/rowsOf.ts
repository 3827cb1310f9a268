type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const kindOf = (value: unknown) =>
  value === null || value === undefined
    ? 'nothing'
    : typeof value !== 'object'
      ? 'plain'
      : Array.isArray(value)
        ? 'list'
        : 'record';

/** The record with the fields of `like` in their form: what the server sent as something else is as in `like`. */
export function inForm<Row extends object>(row: Row, like: Partial<Row>): Row {
  const odd = Object.entries(like).filter(([key, sample]) => kindOf((row as Fields)[key]) !== kindOf(sample));
  return odd.length ? { ...row, ...Object.fromEntries(odd) } : row;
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
