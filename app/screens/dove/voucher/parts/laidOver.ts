type Fields = Record<string, unknown>;

const isHolder = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/**
 * A newer record over an older one: what it holds counts, also where that is null or empty, and what it lacks stays.
 * Records and lists within it are laid over each other the same way.
 */
export function laidOver<Row extends object>(older: Row | null | undefined, newer: Partial<Row>): Row {
  if (!isHolder(older) || Array.isArray(older) !== Array.isArray(newer)) return newer as Row;
  const all = (Array.isArray(older) ? [...(older as unknown[])] : { ...older }) as Fields;
  for (const [key, value] of Object.entries(newer))
    if (value !== undefined) all[key] = isHolder(value) ? laidOver(all[key] as object, value) : value;
  return all as Row;
}
