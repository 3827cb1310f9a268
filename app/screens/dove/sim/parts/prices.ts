import { isValidNumber } from '@/utils/isValidNumber';

/** What isn't a number adds nothing; servers send amounts as texts, too. */
export const sumOf = (amounts: unknown[]) =>
  amounts.reduce<number>((sum, amount) => (isValidNumber(amount) ? sum + Number(amount) : sum), 0);

export const simPrice = (sim: { msisdnFee?: unknown; roamingFee?: unknown }) =>
  sumOf([sim.msisdnFee, sim.roamingFee]);
