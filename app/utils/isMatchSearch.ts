import { nonAccentVietnamese } from './nonAccentVietnamese';

const folded = (text: unknown) => nonAccentVietnamese(text).replace(/ /g, '').toLowerCase();

/** Whether a text holds what was typed, whatever its accents, blanks and case. */
export const isMatchSearch = (text: unknown = '', query: unknown = '') =>
  typeof text === 'string' && folded(text).includes(folded(query));
