import { isJSONStringified } from '@/utils/isJSONStringified';

/** Which digits of a number are why it was found, as [from, to): those of a pattern, a year or a sign. */
export function soughtDigits(number: string, query: string | null | undefined): [number, number][] {
  const year = /^(\d{4})\|(\d{2})$/.exec(query ?? '');
  const end = year?.slice(1).find((digits) => number.endsWith(digits));
  if (end) return [[number.length - end.length, number.length]];
  const asked: unknown = isJSONStringified(query) ? JSON.parse(String(query)) : null;
  if (!Array.isArray(asked)) return [];
  return asked.map(String).flatMap((one): [number, number][] => {
    const [digit, place = number.length] = one.split('#');
    const at = Number(place) - 1;
    return number[at] === digit ? [[at, at + 1]] : [];
  });
}
