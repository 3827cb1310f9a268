type Fields = Record<string, unknown>;

const isPlain = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Fields without a value count as missing ones: that is how they come back from the storage. */
function saysSame(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (Array.isArray(one))
    return (
      Array.isArray(other) && one.length === other.length && one.every((row, i) => saysSame(row, other[i]))
    );
  if (!isPlain(one) || !isPlain(other)) return false;
  for (const name in one) if (!saysSame(one[name], other[name])) return false;
  for (const name in other) if (other[name] !== undefined && one[name] === undefined) return false;
  return true;
}

/**
 * What a server has sent once more, with every part of `held` that says the same. Whoever compares by identity then sees
 * what has really changed: lists draw no row anew for nothing, and nothing is stored again.
 */
export function keepSame<Value>(held: unknown, next: Value): Value {
  if (saysSame(held, next)) return held as Value;
  if (Array.isArray(held) && Array.isArray(next))
    return next.map((row, i) => keepSame(held[i], row)) as Value;
  if (!isPlain(held) || !isPlain(next)) return next;
  return Object.fromEntries(
    Object.entries(next).map(([name, value]) => [name, keepSame(held[name], value)]),
  ) as Value;
}

/** The same for a list whose rows are compared already. */
export const keepList = <Row>(held: Row[], next: Row[]): Row[] =>
  held.length === next.length && held.every((row, i) => row === next[i]) ? held : next;
