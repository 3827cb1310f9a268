import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { generateId } from '@/utils/generateId';
import type { Lifetimes } from '@/store/lifetimes';
import { vietnamNow } from '@/utils/vietnamTime';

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
/** The newest calls that are kept. */
const KEPT = 300;

/** An id that no record has yet: a tap must open its own call. */
function newId(logs: ApiLogEntry[]): string {
  const id = generateId(4);
  return logs.some((one) => one.id === id) ? newId(logs) : id;
}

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
      state.logs.push({ id: newId(state.logs), time: vietnamNow(), request, response, header, url, method });
      if (state.logs.length > KEPT) state.logs.shift();
    },
    resetLogs(state) {
      state.logs = [];
    },
  },
});

export const { logStuffs, resetLogs } = LoggerSlice.actions;
