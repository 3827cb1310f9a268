import type { Reducer, Store, UnknownAction } from '@reduxjs/toolkit';
import { storage } from '@/platform/storage';
import { persistFilters, storedPart } from './persistFilters';
import { REHYDRATE, rehydrate, type StoredState } from './rehydrate';
import type { RootState } from './RootState';

const KEY = 'root';
const DELAY = 300;

type Fields = Record<string, unknown>;
const isRecord = (value: unknown): value is Fields =>
  Boolean(value) && typeof value === 'object' && !Array.isArray(value);

/**
 * Two levels deep: each stored field replaces the live one whole. A field that has changed since the start (a push
 * token that arrived before the stored state) is newer than the stored one and stays.
 */
export function mergeStored(initial: RootState, live: RootState, stored: StoredState): RootState {
  const merged: Fields = { ...live };
  for (const key of Object.keys(persistFilters) as (keyof RootState)[]) {
    const [before, now, saved] = [initial[key], live[key], stored[key]] as unknown as Fields[];
    if (!isRecord(now) || !isRecord(saved)) continue;
    const fields = Object.entries(saved).filter(([field]) => now[field] === before[field]);
    merged[key] = { ...now, ...Object.fromEntries(fields) };
  }
  return merged as unknown as RootState;
}

/** Lets the reducer mend the stored state first (it changes the action's payload), then lays it over the live one. */
export function persisted(reducer: Reducer<RootState>): Reducer<RootState> {
  const initial = reducer(undefined, { type: 'persist/INIT' });
  return (state, action) => {
    const next = reducer(state ?? initial, action);
    const { payload } = action as UnknownAction & { payload?: StoredState };
    return action.type === REHYDRATE && payload ? mergeStored(initial, next, payload) : next;
  };
}

const parse = (text: string | null): StoredState | undefined => {
  try {
    const value: unknown = JSON.parse(text ?? 'null');
    return isRecord(value) ? (value as StoredState) : undefined;
  } catch {
    // A damaged entry counts as none: the app starts fresh, and the next write replaces it.
    return undefined;
  }
};

/** Reads the stored state once, then writes every change a moment later. */
export function makePersistor(store: Store<RootState>) {
  const listeners = new Set<() => void>();
  let restored = false;
  let written: RootState | null = null;
  let timer: ReturnType<typeof setTimeout> | null = null;

  const changed = (state: RootState) =>
    (Object.keys(persistFilters) as (keyof RootState)[]).some((key) => state[key] !== written?.[key]);

  const flush = async () => {
    if (timer) clearTimeout(timer);
    timer = null;
    const state = store.getState();
    if (!restored || !changed(state)) return;
    written = state;
    try {
      await storage.setItem(KEY, JSON.stringify(storedPart(state)));
    } catch {
      // The next change tries again.
      written = null;
    }
  };

  const start = async () => {
    const text = await storage.getItem(KEY).catch(() => null);
    store.dispatch(rehydrate(parse(text)));
    restored = true;
    store.subscribe(() => {
      if (!timer && changed(store.getState())) timer = setTimeout(() => void flush(), DELAY);
    });
    storage.onLeave(() => void flush());
    for (const listener of listeners) listener();
    // What changed before the stored state was read is written too.
    void flush();
  };
  void start();

  return {
    isRestored: () => restored,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** Writes what hasn't been written yet. */
    flush,
  };
}
