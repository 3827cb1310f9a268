/** Servers send ids as numbers or texts. Two that are missing aren't the same. */
export const sameId = (a: string | number | null | undefined, b: string | number | null | undefined) =>
  a !== undefined && a !== null && b !== undefined && b !== null && String(a) === String(b);
