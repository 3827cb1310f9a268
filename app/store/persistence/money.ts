import { storage } from '@/platform/storage';
import { rowsOf } from '@/services/http/rowsOf';
import type { UnderWay } from '@/store/payment/PaymentSlice';
import type { Changes } from './changes';
import { isRecord } from './fields';
import type { StoredState } from './rehydrate';
import { seal, unseal } from './seal';
import { whenUnlocked } from './whenUnlocked';

/**
 * Money under way has an entry each. Nothing ends them but their own end: no logout, no other user and no broken start.
 */
export const MONEY = 'money/';
const keyOf = ({ kind, key }: Pick<UnderWay, 'kind' | 'key'>) => `${MONEY}${kind} ${key}`;

/** Oldest first. */
export async function readMoney() {
  const entries = await whenUnlocked(() => storage.getAll(MONEY));
  const values = entries.map(([, text]) => unseal(text)?.value);
  // Only a try needs no contents: one damaged entry would break every list that asks what is under way.
  const whole = rowsOf<UnderWay>(values, 'key').filter(({ kind, what }) => kind === 'try' || isRecord(what));
  return whole.sort((a, b) => a.at - b.at);
}

/** Gathers what differs from `before`. Entries that this run couldn't read aren't touched. */
export function collectMoney(before: UnderWay[], now: UnderWay[], changes: Changes) {
  const left = new Set(now.map(keyOf));
  for (const one of before) if (!left.has(keyOf(one))) changes.remove(keyOf(one));
  for (const one of now) if (!before.includes(one)) changes.put(keyOf(one), seal(one.user, one));
}

/** The stored state with all money that is under way. */
export const withMoney = (stored: StoredState, underWay: UnderWay[]): StoredState => ({
  ...stored,
  payment: { underWay },
});
