/**
 * What somebody is called: the first of these names that holds more than blanks, since a nickname may be empty. Each
 * place gives those that it shows, in its own order.
 */
export const personName = (...names: (string | null | undefined)[]) =>
  names.find((name) => String(name ?? '').trim()) ?? undefined;
