import { storage } from '@/platform/storage';
import { rowsOf } from '@/services/http/rowsOf';
import { serverNow } from '@/utils/serverTime';
import { isRecord, type Fields } from './fields';
import type { StoredState } from './rehydrate';

const KEY = 'broken';

/** Something of the app broke while it drew. Whatever it was may be stored, so the next start doesn't trust it. */
export const markBroken = () =>
  void storage.setItem(KEY, new Date(serverNow()).toISOString()).catch(() => {});

/** Whether the last run left the mark. A run that merely ended early left none. */
export async function takeBrokenMark(): Promise<boolean> {
  const marked = Boolean(await storage.getItem(KEY).catch(() => null));
  if (marked) await storage.removeItem(KEY).catch(() => {});
  return marked;
}

/** Texts, numbers and switches break nothing; in lists and records one odd entry is enough. */
const plain = (fields: unknown): Fields =>
  isRecord(fields)
    ? Object.fromEntries(Object.entries(fields).filter(([, value]) => typeof value !== 'object'))
    : {};

/** What a start keeps after a broken one: the login and all plain values. The servers bring most of the rest again. */
export function withoutRisks(stored: StoredState): StoredState {
  const kept = Object.fromEntries(Object.entries(stored).map(([name, slice]) => [name, plain(slice)]));
  const { userInfo } = stored.account ?? {};
  const phone = rowsOf<{ phone: string }>(userInfo?.phone, 'phone').map(plain);
  return {
    ...kept,
    // Money that was paid and that the server hasn't heard of: nobody could bring that again.
    payment: { ...kept.payment, reports: rowsOf(stored.payment?.reports, 'id').map(plain) },
    account: {
      ...kept.account,
      userInfo: { ...plain(userInfo), phone, gafProfile: plain(userInfo?.gafProfile) },
    },
  } as unknown as StoredState;
}
