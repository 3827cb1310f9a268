/*
 * Keeps the user's stars, their transactions and rewards, filled solely from the replies of four
 * operations; the slice has no actions of its own. Every field is guarded separately, so a reply
 * that lacks one leaves the earlier value standing. The operations are imported as types only and
 * matched by their type strings, so this module doesn't load them at run time.
 */
import { createSlice } from '@reduxjs/toolkit';
import { isValidNumber } from '@/utils/isValidNumber';
import type { loadProfile } from '@/store/loyalty/loadProfile';
import { replies } from '@/store/replies';
import type { Lifetimes } from '@/store/lifetimes';
import type { thunkExchangeQozstar, thunkGetQozStarTransactions, thunkGetRewards } from './starOperations';

export interface QozStarState {
  qozstar?: object;
  qozstarTransactions?: unknown[];
  rewards?: unknown[];
  validDates?: unknown[];
  /**
   * Null until a reply brings a date; a later reply without one doesn't clear it.
   */
  expiringDate: string | null;
  expiringStars?: number;
}

const initialState: QozStarState = {
  expiringDate: null,
};

export const qozStarLifetimes: Lifetimes<QozStarState> = {
  qozstar: 'untilLogout, served record',
  qozstarTransactions: 'untilLogout, served list',
  rewards: 'untilLogout, served list',
  validDates: 'untilLogout, served list',
  expiringDate: 'untilLogout',
  expiringStars: 'untilLogout, served number',
};

/** The user's stars. The loyalty profile brings them along. */
export const QozStarSlice = createSlice({
  name: 'slice/QozStarSlice',
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    const on = replies(builder);
    on<typeof loadProfile>('loyalty/loadProfile', (state, reply) => {
      const { basicProfile, expiringStars, expiringDate } = reply;
      if (basicProfile?.qozstar) state.qozstar = basicProfile.qozstar;
      // An empty list passes this check and replaces the old one; a missing list doesn't.
      if (Array.isArray(basicProfile?.qozstarTransactions)) {
        state.qozstarTransactions = basicProfile.qozstarTransactions;
      }
      // Converted so that the state holds a number even where the count came as text.
      if (isValidNumber(expiringStars)) state.expiringStars = Number(expiringStars);
      if (expiringDate) state.expiringDate = expiringDate;
    });
    on<typeof thunkGetRewards>('thunkGetRewards', (state, { rewards, validDates }) => {
      if (Array.isArray(rewards)) state.rewards = rewards;
      if (Array.isArray(validDates)) state.validDates = validDates;
    });
    on<typeof thunkExchangeQozstar>('thunkExchangeQozstar', (state, { star, transaction }) => {
      if (star) state.qozstar = star;
      // An exchange may come before the transactions have loaded: the list is then started with
      // this one entry, at the end of which later ones are added.
      if (transaction) (state.qozstarTransactions ??= []).push(transaction);
    });
    on<typeof thunkGetQozStarTransactions>(
      'thunkGetQozStarTransactions',
      (state, { qozstarTransactions }) => {
        // Replaces the whole list, including entries that exchanges have added.
        if (Array.isArray(qozstarTransactions)) state.qozstarTransactions = qozstarTransactions;
      },
    );
  },
});
