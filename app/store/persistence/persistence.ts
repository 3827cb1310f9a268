import type { Store } from '@reduxjs/toolkit';
import { storage } from '@/platform/storage';
import { AccountSlice } from '@/store/account/AccountSlice';
import type { UnderWay } from '@/store/payment/PaymentSlice';
import type { RootState } from '@/store/RootState';
import { hasBroken, removeMark, withoutRisks } from './broken';
import { makeChanges } from './changes';
import { makeMessageStore, MESSAGES } from './messages';
import { collectMoney } from './money';
import { rehydrate, type StoredState } from './rehydrate';
import { storedSlices } from './restore';
import { keepSecrets, readSecrets, withSecrets } from './secrets';
import { collectFields, readStored, removeAllFields, removeEarlier, type Found } from './stored';

const DELAY = 300;

/** Reads the stored state once, then writes what has changed a moment later. */
export function makePersistor(store: Store<RootState>) {
  const listeners = new Set<() => void>();
  const changes = makeChanges();
  const messages = makeMessageStore(store);
  /** The fields as the storage holds them. */
  let written: StoredState = {};
  /** What money is under way, as its entries hold it. */
  let money: UnderWay[] = [];
  /** Also when the run that took an earlier build's entry over was cut off before it could remove that. */
  let mayHoldEarlier = false;
  let restored = false;
  let timer: ReturnType<typeof setTimeout> | null = null;
  let keep: ReturnType<typeof keepSecrets> = () => Promise.resolve();

  function followMoney({ payment }: RootState) {
    collectMoney(money, payment.underWay, changes);
    money = payment.underWay;
  }

  /** What the storage follows: only the money until it has been read. */
  let gather = followMoney;

  function collect(state: RootState) {
    const last = written.account?.userInfo?.userId;
    const { userId } = state.account.userInfo;
    // Each entry says whose it is, so that another user's login writes all of them.
    const isOther = String(userId ?? '') !== String(last ?? '');
    if (isOther) removeAllFields(changes);
    if (isOther && last != null) messages.forget(changes);
    collectFields(isOther ? {} : written, state, changes);
    if (state.chat !== written.chat) messages.collect(state, changes);
    followMoney(state);
    written = state;
  }

  const flush = async () => {
    if (timer) clearTimeout(timer);
    timer = null;
    const state = store.getState();
    gather(state);
    const writing = changes.write().then(
      () => {
        if (mayHoldEarlier) removeEarlier();
        mayHoldEarlier = false;
      },
      // The next change takes it along.
      () => {},
    );
    await Promise.all([writing, keep(state)]);
  };

  const look = () => {
    const state = store.getState();
    void keep(state);
    const hasChanged = storedSlices.some((name) => state[name] !== written[name]);
    // Who closes the app right after logging in must find themselves logged in, and what they have paid must be told.
    const isUrgent =
      state.account.userInfo.apiSecret !== written.account?.userInfo?.apiSecret ||
      state.payment.underWay !== money;
    if (isUrgent) void flush();
    else if (!timer && hasChanged) timer = setTimeout(() => void flush(), DELAY);
  };

  /** From here on every change is written: the whole state, and the login's secrets. */
  const keepUp = (inSafe: string | null) => {
    gather = collect;
    mayHoldEarlier = true;
    keep = keepSecrets(inSafe);
    void keep(store.getState());
  };

  const take = (found: Found, secrets: string | null, broke: boolean) => {
    const held = found.stored && (broke ? withoutRisks(found.stored) : found.stored);
    const stored = held && withSecrets(held, secrets);
    store.dispatch(rehydrate(stored));
    money = found.money;
    if (broke) removeMark();
    if (broke || found.isMixed) removeAllFields(changes);
    else if (stored && !found.isEarlier) written = stored;
    if (broke || !stored?.account?.userInfo?.userId) messages.forget(changes);
    else if (!found.isEarlier) messages.begin(store.getState().chat);
    for (const key of found.strange ?? []) changes.remove(key);
    // A restored backup or a reset safe brings a user without the secrets of the login: nobody is logged in then.
    const { userId, apiSecret } = store.getState().account.userInfo;
    if (userId && !apiSecret) store.dispatch(AccountSlice.actions.logout('ended'));
    keepUp(secrets);
  };

  /**
   * The phone is full, or still locked. Whatever is there stays for the next start: this one is a guest's, and writes
   * nothing but their own money until somebody logs in.
   */
  const startApart = (error: unknown) => {
    console.warn('[stored state]', error);
    const stop = store.subscribe(() => {
      if (!store.getState().account.userInfo.apiSecret) return;
      stop();
      changes.removeAll(MESSAGES);
      keepUp(null);
      void flush();
    });
  };

  const start = async () => {
    const inSafe = readSecrets();
    await Promise.all([readStored(inSafe), inSafe, hasBroken()])
      .then((read) => take(...read))
      .catch(startApart);
    store.subscribe(look);
    storage.onLeave(() => void flush());
    restored = true;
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
    /** Brings a conversation's earlier messages into the state: whoever shows or searches them calls it first. */
    readMessages: messages.read,
  };
}
