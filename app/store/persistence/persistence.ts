import type { Store } from '@reduxjs/toolkit';
import { storage } from '@/platform/storage';
import { AccountSlice } from '@/store/account/AccountSlice';
import type { RootState } from '@/store/RootState';
import { takeBrokenMark, withoutRisks } from './broken';
import { isRecord, partFor, type Fields } from './fields';
import { rehydrate, type StoredState } from './rehydrate';
import { storedSlices } from './restore';
import { keepSecrets, readSecrets, withSecrets } from './secrets';
import { sliceLifetimes } from './sliceLifetimes';

/** The entry of the key-value store that holds the state. */
const KEY = 'root';
const DELAY = 300;

/** A damaged entry counts as none: the app starts fresh, and the next write replaces it. */
async function readStored(): Promise<StoredState | undefined> {
  try {
    // What can't be read now will be written over soon: one more try costs nothing.
    const text = await storage.getItem(KEY).catch(() => storage.getItem(KEY));
    const stored: unknown = JSON.parse(text ?? 'null');
    return isRecord(stored) ? stored : undefined;
  } catch {
    return undefined;
  }
}

/** Reads the stored state once, then writes every change a moment later. */
export function makePersistor(store: Store<RootState>) {
  const listeners = new Set<() => void>();
  /** Each slice's text, made anew only when the slice has changed. */
  const texts: Partial<Record<keyof RootState, string>> = {};
  let written: Partial<RootState> = {};
  let restored = false;
  let timer: ReturnType<typeof setTimeout> | null = null;
  let writing = Promise.resolve();
  let keep: ReturnType<typeof keepSecrets> = () => writing;

  const changedSlices = (state: RootState) => storedSlices.filter((name) => state[name] !== written[name]);

  const flush = async () => {
    if (timer) clearTimeout(timer);
    timer = null;
    const state = store.getState();
    const changed = restored ? changedSlices(state) : [];
    for (const name of changed) {
      const slice = state[name] as unknown as Fields;
      texts[name] = JSON.stringify(partFor('stored', slice, sliceLifetimes[name]) ?? {});
    }
    if (changed.length > 0) {
      written = state;
      writing = storage
        .setItem(KEY, `{${storedSlices.map((name) => `"${name}":${texts[name]}`).join(',')}}`)
        // The next change tries again.
        .catch(() => void (written = {}));
    }
    await Promise.all([writing, keep(state)]);
  };

  const start = async () => {
    const [all, secrets, broke] = await Promise.all([readStored(), readSecrets(), takeBrokenMark()]);
    const stored = all && broke ? withoutRisks(all) : all;
    store.dispatch(rehydrate(stored && withSecrets(stored, secrets)));
    // A restored backup or a reset safe brings a user without the secrets of the login: nobody is logged in then.
    const { userId, apiSecret } = store.getState().account.userInfo;
    if (userId && !apiSecret) store.dispatch(AccountSlice.actions.logout());
    restored = true;
    keep = keepSecrets(secrets);
    void keep(store.getState());
    store.subscribe(() => {
      const state = store.getState();
      void keep(state);
      // Who closes the app right after logging in must find themselves logged in.
      const isNewLogin = state.account.userInfo.apiSecret !== written.account?.userInfo.apiSecret;
      if (isNewLogin) void flush();
      else if (!timer && changedSlices(state).length > 0) timer = setTimeout(() => void flush(), DELAY);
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
    /** Writes what hasn't been written yet, and resolves once all of it is. */
    flush,
  };
}
