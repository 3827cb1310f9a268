/** A finite number, or a text that reads as one: blanks, exponents and "0x10" included. */
export const isValidNumber = (value: unknown): boolean =>
  typeof value === 'number'
    ? Number.isFinite(value)
    : typeof value === 'string' && value !== '' && Number.isFinite(Number(value));
