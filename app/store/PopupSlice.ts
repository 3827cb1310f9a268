/*
 * Keeps the configured popups by id, together with whether each is new and when it was last shown.
 * `setPopups` brings the records in line with a full list, and `updatePopupLatestShownDate` marks
 * one as shown.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ServerValue } from '@/services/ApiResponse';
import { zonedNow } from './now';

export interface PopupRecord {
  id?: string | number;
  new?: boolean;
  lastShown?: string;
  [field: string]: ServerValue;
}

export interface PopupState {
  data: Record<string, PopupRecord>;
}

const initialState: PopupState = { data: {} };

/** The configured popups and when each was shown last. */
export const PopupSlice = createSlice({
  name: 'slice',
  initialState,
  reducers: {
    setPopups(state, { payload }: PayloadAction<(PopupRecord & { id: string | number })[]>) {
      for (const entry of payload) {
        const known = state.data[entry.id];
        // The order matters: `lastShown` survives from the known record, `new` is true only for an
        // id not seen before, and whatever the entry itself brings wins over both.
        state.data[entry.id] = { ...known, new: !known, ...entry };
      }
      // Object keys are strings, so a numeric id 7 has to become "7" to be found. An empty list
      // removes every record.
      const ids = new Set(payload.map(({ id }) => String(id)));
      for (const id of Object.keys(state.data)) if (!ids.has(id)) delete state.data[id];
    },
    updatePopupLatestShownDate(state, { payload }: PayloadAction<string | number>) {
      // An unknown id gets a record too, which the next `setPopups` removes unless its list has
      // that id.
      state.data[payload] = { ...state.data[payload], lastShown: zonedNow(), new: false };
    },
  },
});

export const PopupActions = PopupSlice.actions;
