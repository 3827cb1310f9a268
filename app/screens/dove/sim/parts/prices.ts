import { wholeAmount } from '@/utils/wholeAmount';

/** What isn't a number adds nothing; servers send amounts as texts, too. */
export const sumOf = (amounts: unknown[]) =>
  amounts.reduce<number>((sum, amount) => sum + (wholeAmount(amount) || 0), 0);

export const simPrice = (sim: { msisdnFee?: unknown; roamingFee?: unknown }) =>
  sumOf([sim.msisdnFee, sim.roamingFee]);
