import type { Bank } from '@/services/api/CommonApi';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { topUpWithScratchCard } from './topUpWithScratchCard';
import type { Lifetimes } from '@/store/lifetimes';
import { vietnamNow } from '@/utils/vietnamTime';

export interface TopUpReceiver {
  phone: string;
  name: string;
}

export interface TopUpState {
  listRecentTopUp: null;
  lastTimeTopUpFailed: string | null;
  /** Failed scratch-card top-ups since the last success. */
  topUpFailedCount: number;
  lastBankUsed: Bank | null;
  /** Other people's numbers that the user topped up, newest first. */
  lastestReceivers: TopUpReceiver[];
  autopayTermAccepted: boolean;
}

const initialState: TopUpState = {
  listRecentTopUp: null,
  lastTimeTopUpFailed: null,
  topUpFailedCount: 0,
  lastBankUsed: null,
  lastestReceivers: [],
  autopayTermAccepted: false,
};

export const topupLifetimes: Lifetimes<TopUpState> = {
  listRecentTopUp: 'always',
  lastTimeTopUpFailed: 'always',
  topUpFailedCount: 'always',
  lastBankUsed: 'untilOtherUser',
  lastestReceivers: 'untilOtherUser',
  autopayTermAccepted: 'untilOtherUser',
};

export const TopUpSlice = createSlice({
  name: 'slice/TopUpSlice',
  initialState,
  reducers: {
    countTopUpFailedCount(state) {
      state.topUpFailedCount += 1;
      state.lastTimeTopUpFailed = vietnamNow();
    },
    updateState: (state, { payload }: PayloadAction<Partial<TopUpState>>) =>
      void Object.assign(state, payload),
    updateLastBankUsed(state, { payload }: PayloadAction<Bank | null>) {
      state.lastBankUsed = payload;
    },
    addTopupReceiver(state, { payload }: PayloadAction<TopUpReceiver | null | undefined>) {
      if (!payload) return;
      state.lastestReceivers = [
        payload,
        ...state.lastestReceivers.filter(({ phone }) => phone !== payload.phone),
      ];
    },
    updateAutopayTermAccepted(state, { payload }: PayloadAction<unknown>) {
      state.autopayTermAccepted = Boolean(payload);
    },
  },
});

export const TopUpActions = { ...TopUpSlice.actions, topUpWithScratchCard };
