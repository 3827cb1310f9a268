const two = (part: string) => part.padStart(2, '0');

/**
 * Dates of an identity card are printed day first, "05/06/1990", and held month first, "06/05/1990". Both ways swap
 * the same two parts, so nothing gets lost of a date that doesn't exist either.
 */
const swap = (date: string) =>
  date.replace(
    /^(\d{1,2})\D(\d{1,2})\D(\d{4})$/,
    (_, a: string, b: string, year) => `${two(b)}/${two(a)}/${year}`,
  );

const text = (date: unknown) => (typeof date === 'string' ? date.trim() : '');

/** The form in which the state holds a date that a card, a server or the calendar gave. */
export const monthFirst = (given: unknown) =>
  swap(text(given).replace(/^(\d{4})-(\d{2})-(\d{2}).*$/, '$3/$2/$1'));

/** The form that people and servers read. */
export const dayFirst = (held: unknown) => swap(text(held));
