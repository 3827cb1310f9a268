import { formatCurrency } from './formatCurrency';
import { formatCurrencyK } from './formatCurrencyK';
import { wholeAmount } from './wholeAmount';

const UNITS: Record<string, number> = { K: 1000, M: 1_000_000, G: 1_000_000_000 };
const worth = (short: string) => Math.round(parseFloat(short) * (UNITS[short.at(-1)!] ?? 1));

/**
 * What somebody pays: "150K", "1.2M", and "1.440.000 đ" where the short form would hide some of it. `inThousands`
 * writes "1200K" instead of "1.2M", as the cards of packages do.
 */
export function priceText(sent: unknown, inThousands = false): string {
  const price = wholeAmount(sent);
  const short = String(formatCurrencyK(price, false, inThousands));
  return worth(short) === price || short === '0' ? short : String(formatCurrency(price));
}

/** "150K" for round thousands, "12.500 đ" for others. */
export function amountText(sent: unknown): string {
  const amount = wholeAmount(sent);
  return String(amount).endsWith('000') ? priceText(amount) : String(formatCurrency(amount));
}
