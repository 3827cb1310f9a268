import { formatCurrency } from './formatCurrency';

export const UNKNOWN = '…';

/** A balance as people read it: "…" until the server has said what there is. `noSuffix` leaves the đồng sign out. */
export const balanceText = (balance: unknown, noSuffix = false) =>
  balance === undefined ? UNKNOWN : String(formatCurrency(balance, noSuffix));
