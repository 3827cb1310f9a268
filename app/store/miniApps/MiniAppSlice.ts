import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Lifetimes } from '@/store/lifetimes';

export interface MiniAppRecord {
  appId: number | string;
  code?: string;
  name?: string;
  /** Address of its picture. */
  icon?: string;
  /** What is new about it, in its own colours. */
  badge?: string | number;
  badgeColor?: string;
  badgeBGColor?: string;
  deepLink?: string;
  /** Opens without asking for consent, with a token from `urlGetToken`. */
  byPassConfirm?: unknown;
  urlGetToken?: string;
  urlOpen?: string;
  /** The address at which it closes. */
  urlClose?: string;
  fullscreen?: number | string;
}

export interface MiniAppState {
  miniApps: MiniAppRecord[];
  categories: unknown[];
  /** Most recent first, one entry for each app. */
  recentSearch: MiniAppRecord[];
}

const initialState: MiniAppState = { miniApps: [], categories: [], recentSearch: [] };

export const miniAppLifetimes: Lifetimes<MiniAppState> = {
  miniApps: 'always',
  categories: 'always',
  recentSearch: 'untilLogout',
};

export const MiniAppSlice = createSlice({
  name: 'slice/MiniAppSlice',
  initialState,
  reducers: {
    updateState: (state, { payload }: PayloadAction<Partial<MiniAppState>>) =>
      void Object.assign(state, payload),
    setCategories(state, { payload }: PayloadAction<unknown[]>) {
      state.categories = payload;
    },
    updateRecentSearch(state, { payload }: PayloadAction<MiniAppRecord>) {
      state.recentSearch = [payload, ...state.recentSearch.filter(({ appId }) => appId !== payload.appId)];
    },
    resetRecentSearch(state) {
      state.recentSearch = [];
    },
  },
});

export const MiniAppActions = MiniAppSlice.actions;
