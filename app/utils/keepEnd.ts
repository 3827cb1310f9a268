/** Keeps the last two words together: a line of its own for a single one, such as a house's number, reads as a slip. */
export const keepEnd = (text?: string) => text && String(text).replace(/\s(\S{1,6})$/, '\u00a0$1');
