import type { NumberSearch } from '@/store/subscriber/operations';
import { parsed } from '@/utils/parsed';

type Search = Pick<NumberSearch, 'query' | 'zodiac' | 'birthyear'>;

/** The digits before the first box. */
export const PREFIX = '079';
export const EMPTY = '_';
export const NO_DIGITS = EMPTY.repeat(7);

/** "5____8_" asks for a 5 in the fourth place of the number and an 8 in the ninth. */
export const byDigits = (pattern: string): Search => ({
  query: JSON.stringify(
    pattern.split('').flatMap((digit, i) => (digit === EMPTY ? [] : [`${digit}#${i + PREFIX.length + 1}`])),
  ),
});

/** The digits that suit a sign. Without a rule for it, the server goes by the sign alone. */
export function byZodiac(name: string, rules: unknown): Search {
  const table = parsed(rules);
  const rule =
    table && typeof table === 'object'
      ? ((table as Record<string, unknown>)[name] ?? (table as Record<string, unknown>)[name.toLowerCase()])
      : undefined;
  return { query: rule ? JSON.stringify(rule) : undefined, zodiac: name };
}

export const byBirthYear = (year: number): Search => ({
  query: `${year}|${String(year).slice(-2)}`,
  zodiac: null,
  birthyear: year,
});
