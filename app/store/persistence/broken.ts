import { storage } from '@/platform/storage';
import { rowsOf } from '@/services/http/rowsOf';
import type { OpenSwitch } from '@/store/packages/PackageSwitch';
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
    // What money is under way nobody could bring again: payments that the server hasn't heard of, purchases that the
    // break has cut off, and a package that was to follow one that is cancelled.
    payment: {
      ...kept.payment,
      reports: rowsOf(stored.payment?.reports, 'id').map(plain),
      begun: rowsOf(stored.payment?.begun, 'key').map(plain),
    },
    packageReducer: {
      ...kept.packageReducer,
      openSwitches: rowsOf<OpenSwitch>(stored.packageReducer?.openSwitches, 'user').map(
        ({ what, sentAt, ...open }) => ({
          ...plain(open),
          sentAt,
          what: {
            ...plain(what),
            oldPackage: plain(what?.oldPackage),
            newPackage: plain(what?.newPackage),
          },
        }),
      ),
    },
    account: {
      ...kept.account,
      userInfo: { ...plain(userInfo), phone, gafProfile: plain(userInfo?.gafProfile) },
    },
  } as unknown as StoredState;
}
