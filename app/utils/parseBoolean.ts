const FALSE = ['false', '0', 'null', 'undefined'];

/** A switch as servers send it: text, number or boolean. Absent stays absent. */
export function parseBoolean(value: unknown): boolean | undefined {
  if (value === undefined) return undefined;
  return typeof value === 'string' && FALSE.includes(value) ? false : Boolean(value);
}
