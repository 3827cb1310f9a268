import { rowsOf } from '@/services/http/rowsOf';
import { parsed } from '@/utils/parsed';
import { wholeAmount } from '@/utils/wholeAmount';
import type { AppConfig } from './DefaultConfig';

export interface TopupReward {
  amount: number;
  zorbit: number;
  /** Address of the picture that tells both. */
  bg?: string;
}

/** The Zorbit that top-ups earn, by the configuration's table. */
export const topUpRewards = ({ topupZorbitRewards }: AppConfig) =>
  rowsOf<TopupReward>(parsed(topupZorbitRewards), 'amount').map((one) => ({
    ...one,
    amount: wholeAmount(one.amount),
    zorbit: wholeAmount(one.zorbit),
  }));
