import { isValidNumber } from './isValidNumber';

const SUFFIXES = 'KMGTPEZY';

const downToThousands = (value: number, keepSmall: boolean): string => {
  const n = value >= 1000 ? value - (value % 1000) : value;
  const text = String(n);
  if (keepSmall && n < 1000) return text;
  if (text.endsWith('000')) return `${text.slice(0, -3)}K`;
  if (!text.endsWith('00')) return text;
  return text.length === 3 ? `0.${text[0]}K` : `${text.slice(0, -3)}.${text.at(-3)}K`;
};

/** A short amount: "1K", "1.5K", "2M". */
export function formatCurrencyK(value: unknown, keepSmall = false, roundThousands = false): string | number {
  if (!isValidNumber(value)) return 0;
  const n = Number(value);
  if (roundThousands) return downToThousands(n, keepSmall);
  if (n < 1000) return value as string | number;
  const power = Math.floor(String(Math.abs(n)).length / 3.5);
  const unit = 1000 ** power;
  // Half a tenth counts up; fixed formatting would lose it to the binary fraction (1150 is 1.2K).
  const tenths = Math.floor((n * 10) / unit + 0.5);
  const short = n % unit > 0 ? `${Math.floor(tenths / 10)}.${tenths % 10}` : String(n / unit);
  return short + (SUFFIXES[power - 1] ?? '');
}
