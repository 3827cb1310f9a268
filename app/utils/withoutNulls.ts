const isNull = (value: unknown) => value === null;

/** Whether there is anything to leave out. Hardly ever, so looking takes no copies: an answer may be thousands of rows. */
function holdsNull(value: unknown, inLists: boolean): boolean {
  if (typeof value !== 'object' || value === null) return false;
  if (Array.isArray(value)) return value.some((one) => isNull(one) || holdsNull(one, inLists));
  for (const name in value) {
    const one = (value as Record<string, unknown>)[name];
    if (isNull(one) ? !inLists : holdsNull(one, inLists)) return true;
  }
  return false;
}

/**
 * What came from outside, without its nulls at any depth: lists leave them out, and records have no such field, so that a
 * default or a `?.` is enough for whoever reads them. `inLists`: only the lists are mended. The same value where there
 * are none.
 */
export function withoutNulls<Value>(value: Value, inLists = false): Value {
  if (!holdsNull(value, inLists)) return value;
  if (Array.isArray(value))
    return value.filter((one) => !isNull(one)).map((one: unknown) => withoutNulls(one, inLists)) as Value;
  const fields = Object.entries(value as object).filter(([, one]) => inLists || !isNull(one));
  return Object.fromEntries(
    fields.map(([name, one]) => [name, withoutNulls(one as unknown, inLists)]),
  ) as Value;
}
