/**
 * The records of a list that have their id. Servers send a null or a text among them now and then, and what enters
 * the state is stored: one broken entry would break every later start.
 */
export const rowsOf = <Row extends object>(value: unknown, id: keyof Row & string): Row[] =>
  (Array.isArray(value) ? (value as unknown[]) : []).filter((row): row is Row => {
    const key = (row as Record<string, unknown> | null | undefined)?.[id];
    return typeof key === 'number' || (typeof key === 'string' && key !== '');
  });
