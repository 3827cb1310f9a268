/** One key, several joined by dots, or a list of keys. */
export type KeyPath = string | readonly string[];

/** The value at a key path, or undefined when a step is missing. */
export const readPath = (table: unknown, path: KeyPath): unknown =>
  (typeof path === 'string' ? path.split('.') : path).reduce<unknown>(
    (value, key) => (value as Record<string, unknown> | null | undefined)?.[key],
    table,
  );
