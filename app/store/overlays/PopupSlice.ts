import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import { zonedNow } from '@/store/zonedNow';
import type { Lifetimes } from '@/store/lifetimes';
import { keepSame } from '@/utils/keepSame';

export interface PopupRecord {
  id?: string | number;
  new?: boolean;
  lastShown?: string;
  /** Only "app" popups are shown, while their `status` is on. */
  type?: string;
  status?: unknown;
  /** First and last day, "DD/MM/YYYY", and the hours of each day, "HH:mm:ss". */
  startDate?: string;
  endDate?: string;
  startTime?: string;
  endTime?: string;
  /** Least minutes between two showings; -1 shows it once. */
  timeOpen?: number | string;
  image?: string;
  linkClickBanner?: string;
  titleButton?: string;
  bgButton?: string;
  linkClickButton?: string;
}

export interface PopupState {
  data: Record<string, PopupRecord>;
}

const initialState: PopupState = { data: {} };

export const popupLifetimes: Lifetimes<PopupState> = {
  data: 'always',
};

/** The configured popups and when each was shown last. */
export const PopupSlice = createSlice({
  name: 'slice',
  initialState,
  reducers: {
    setPopups(state, { payload }: PayloadAction<(PopupRecord & { id: string | number })[]>) {
      const entries = rowsOf<PopupRecord & { id: string | number }>(payload, 'id');
      for (const entry of entries) {
        const known = state.data[entry.id];
        const popup = { ...entry, new: !known, lastShown: known?.lastShown };
        // A list that says nothing new must not count as a change.
        state.data[entry.id] = keepSame(known, popup);
      }
      const ids = new Set(entries.map(({ id }) => String(id)));
      for (const id of Object.keys(state.data)) if (!ids.has(id)) delete state.data[id];
    },
    updatePopupLatestShownDate(state, { payload }: PayloadAction<string | number>) {
      Object.assign((state.data[payload] ??= {}), { lastShown: zonedNow(), new: false });
    },
  },
});

export const PopupActions = PopupSlice.actions;
