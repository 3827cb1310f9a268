import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ServerValue } from '@/services/http/ApiResponse';
import type { Lifetimes } from '@/store/lifetimes';

export interface MiniAppRecord {
  appId: number | string;
  code?: string;
  name?: string;
  deepLink?: string;
  [field: string]: ServerValue;
}

export interface MiniAppState {
  miniApps: MiniAppRecord[];
  categories: ServerValue[];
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
    setCategories(state, { payload }: PayloadAction<ServerValue[]>) {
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
