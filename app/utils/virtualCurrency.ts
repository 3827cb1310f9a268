import { recordCTEvent } from './recordCTEvent';

const event =
  (name: string, currency_name: 'Coin' | 'Zorbit') =>
  (amount: number | string = 0, source?: string) =>
    recordCTEvent(name, { currency_name, amount: Number(amount), source });

const EARNED = 'Virtual_Currency_Earned';
const SPENT = 'Virtual_Currency_Spent';

export const VirtualCurrencyCoinEarned = event(EARNED, 'Coin');
export const VirtualCurrencyCoinSpent = event(SPENT, 'Coin');
export const VirtualCurrencyZorbitEarned = event(EARNED, 'Zorbit');
export const VirtualCurrencyZorbitSpent = event(SPENT, 'Zorbit');
