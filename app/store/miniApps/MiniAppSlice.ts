import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Lifetimes } from '@/store/lifetimes';
import { sameId } from '@/utils/sameId';

export interface MiniAppRecord {
  appId: number | string;
  code?: string;
  name?: string;
  categoryId?: number | string;
  description?: string;
  /** Addresses of its sign, and of the picture on the page that asks for consent. */
  icon?: string;
  image?: string;
  /** Its terms. */
  tos?: string;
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

export interface MiniAppCategory {
  categoryId: number | string;
  name?: string;
  /** Addresses of the pictures on its tab and over its apps. */
  thumbnail?: string;
  banner?: string;
}

export interface MiniAppState {
  miniApps?: MiniAppRecord[];
  categories?: MiniAppCategory[];
  /** Most recent first, one entry for each app. */
  recentSearch: MiniAppRecord[];
}

const initialState: MiniAppState = { recentSearch: [] };

export const miniAppLifetimes: Lifetimes<MiniAppState> = {
  miniApps: 'always, served list',
  categories: 'always, served list',
  recentSearch: 'untilLogout',
};

export const MiniAppSlice = createSlice({
  name: 'slice/MiniAppSlice',
  initialState,
  reducers: {
    updateState: (state, { payload }: PayloadAction<Partial<MiniAppState>>) =>
      void Object.assign(state, payload),
    setCategories(state, { payload }: PayloadAction<MiniAppCategory[]>) {
      state.categories = payload;
    },
    updateRecentSearch(state, { payload }: PayloadAction<MiniAppRecord>) {
      state.recentSearch = [
        payload,
        ...state.recentSearch.filter(({ appId }) => !sameId(appId, payload.appId)),
      ];
    },
    resetRecentSearch(state) {
      state.recentSearch = [];
    },
  },
});

export const MiniAppActions = MiniAppSlice.actions;
