type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * A newer record over an older one: what it holds counts, also where that is null or empty, and what it lacks stays.
 * Records within it are laid over each other the same way; a newer list takes the older one's place.
 */
export function laidOver<Row extends object>(older: Row | null | undefined, newer: Partial<Row>): Row {
  if (!isRecord(older)) return newer as Row;
  const all: Fields = { ...older };
  for (const [key, value] of Object.entries(newer))
    if (value !== undefined) all[key] = isRecord(value) ? laidOver(all[key] as object, value) : value;
  return all as Row;
}
