import type { SubscriberProfile } from '@/services/api/AccountApi';

const MAIN = 1;

/** The main balance among a subscriber's accounts; NaN when the server doesn't say. */
export function mainBalance(accounts: unknown): number {
  if (!Array.isArray(accounts)) return NaN;
  const main = (accounts as (SubscriberProfile | null)[]).find((one) => one?.type === MAIN);
  return main?.balance === undefined ? NaN : Number(main.balance);
}
