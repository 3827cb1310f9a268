const isNull = (value: unknown) => value === null;

/**
 * What came from outside, without its nulls at any depth: lists leave them out, and records have no such field, so that a
 * default or a `?.` is enough for whoever reads them. `inLists`: only the lists are mended. The same value where there
 * are none.
 */
export function withoutNulls<Value>(value: Value, inLists = false): Value {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) {
    const list = value.map((one: unknown) => withoutNulls(one, inLists));
    if (list.some(isNull)) return list.filter((one) => !isNull(one)) as Value;
    return list.some((one, i) => one !== value[i]) ? (list as Value) : value;
  }
  const fields = Object.entries(value);
  const left = fields.flatMap(([name, one]) =>
    isNull(one) && !inLists ? [] : [[name, withoutNulls(one as unknown, inLists)]],
  );
  const isSame = left.length === fields.length && left.every(([, one], i) => one === fields[i][1]);
  return isSame ? value : (Object.fromEntries(left) as Value);
}
