import type { Reducer, Store, UnknownAction } from '@reduxjs/toolkit';
import { secretStorage } from '@/platform/secretStorage';
import { filterSlice, persistConfig, storedSlices } from './persistConfig';
import { REHYDRATE, rehydrate, type StoredState } from './rehydrate';
import type { RootState } from '@/store/RootState';
import { secretsOf, withSecrets } from './sessionSecrets';

const { key, storage, slices } = persistConfig;
const SECRETS_KEY = 'session';
const DELAY = 300;

type Fields = Record<string, unknown>;
const isRecord = (value: unknown): value is Fields =>
  Boolean(value) && typeof value === 'object' && !Array.isArray(value);

/** Two levels deep: each stored field replaces the live one whole; what wasn't stored keeps its initial value. */
function mergeStored(live: RootState, stored: StoredState): RootState {
  const merged: Fields = { ...live };
  for (const name of storedSlices) {
    if (isRecord(stored[name])) merged[name] = { ...live[name], ...stored[name] };
  }
  return merged as unknown as RootState;
}

/** Lets the reducer mend the stored state first (it changes the action's payload), then lays it over the live one. */
export const persisted =
  (reducer: Reducer<RootState>): Reducer<RootState> =>
  (state, action) => {
    const next = reducer(state, action);
    const { payload } = action as UnknownAction & { payload?: StoredState };
    return action.type === REHYDRATE && payload ? mergeStored(next, payload) : next;
  };

async function readStored(): Promise<StoredState | undefined> {
  const [text, secrets] = await Promise.all([
    // What can't be read now will be written over soon: one more try costs nothing.
    storage.getItem(key).catch(() => storage.getItem(key)),
    secretStorage.getItem(SECRETS_KEY).catch(() => null),
  ]);
  const stored: unknown = JSON.parse(text ?? 'null');
  return isRecord(stored) ? withSecrets(stored, secrets) : undefined;
}

/** Reads the stored state once, then writes every change a moment later. */
export function makePersistor(store: Store<RootState>) {
  const listeners = new Set<() => void>();
  /** Each slice's text, made anew only when the slice has changed. */
  const texts: Partial<Record<keyof RootState, string>> = {};
  let written: Partial<RootState> = {};
  let writtenSecrets: string | null = null;
  let keeping = Promise.resolve();
  let restored = false;
  let timer: ReturnType<typeof setTimeout> | null = null;

  const changedSlices = (state: RootState) => storedSlices.filter((name) => state[name] !== written[name]);

  const flush = async () => {
    if (timer) clearTimeout(timer);
    timer = null;
    const state = store.getState();
    const changed = restored ? changedSlices(state) : [];
    if (changed.length === 0) return;
    for (const name of changed) texts[name] = JSON.stringify(filterSlice(state[name], slices[name]));
    written = state;
    try {
      await storage.setItem(key, `{${storedSlices.map((name) => `"${name}":${texts[name]}`).join(',')}}`);
    } catch {
      // The next change tries again.
      written = {};
    }
  };

  /** At once, since sealing a text may take longer than a closing page lives. */
  const keepSecrets = (state: RootState) => {
    const secrets = secretsOf(state);
    if (secrets === writtenSecrets) return;
    writtenSecrets = secrets;
    // One after the other: the last change has the last word, however long the one before it takes.
    keeping = keeping
      .then(() =>
        secrets ? secretStorage.setItem(SECRETS_KEY, secrets) : secretStorage.removeItem(SECRETS_KEY),
      )
      .catch(() => {
        writtenSecrets = null;
      });
  };

  const start = async () => {
    try {
      store.dispatch(rehydrate(await readStored()));
    } catch {
      // A damaged entry counts as none: the app starts fresh, and the next write replaces it.
      store.dispatch(rehydrate());
    }
    restored = true;
    store.subscribe(() => {
      const state = store.getState();
      keepSecrets(state);
      if (!timer && changedSlices(state).length > 0) timer = setTimeout(() => void flush(), DELAY);
    });
    storage.onLeave(() => void flush());
    for (const listener of listeners) listener();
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
