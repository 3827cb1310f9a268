import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { localNow } from '@/store/now';
import type { Lifetimes } from '@/store/lifetimes';

/** One recorded call, all texts. */
export interface ApiLogEntry {
  id: string;
  time: string;
  request: string;
  response: string;
  header: string;
  url: string;
  method: string;
}

export interface LoggerState {
  logs: ApiLogEntry[];
}

const initialState: LoggerState = { logs: [] };
const randomId = () =>
  `id${Math.floor(Math.random() * 0x10000)
    .toString(16)
    .padStart(4, '0')}`;

export const loggerLifetimes: Lifetimes<LoggerState> = {
  logs: 'always, unstored',
};

/** Calls made in the development environment, for the developer's log viewer. */
export const LoggerSlice = createSlice({
  name: 'logger',
  initialState,
  reducers: {
    logStuffs(state, { payload }: PayloadAction<Omit<ApiLogEntry, 'id' | 'time'>>) {
      const { request, response, header, url, method } = payload;
      state.logs.push({ id: randomId(), time: localNow(), request, response, header, url, method });
    },
  },
});

export const { logStuffs } = LoggerSlice.actions;
