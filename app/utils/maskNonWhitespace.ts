/** Keeps the shape of a text, not what it says. */
export const maskNonWhitespace = (value: unknown) =>
  typeof value === 'string' ? value.replace(/\S/g, '*') : '';
