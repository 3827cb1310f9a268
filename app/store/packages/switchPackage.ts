import { useEffect, useState, useSyncExternalStore } from 'react';
import { t } from '@/i18n/i18n';
import { PackageApi } from '@/services/api/PackageApi';
import { appBridge } from '@/services/appBridge';
import type { ApiResponse } from '@/services/http/ApiResponse';
import type { Outcome } from '@/services/http/sendForSure';
import { isSuccess } from '@/services/http/isSuccess';
import { withDialogs } from '@/services/withDialogs';
import { selectLogged } from '@/store/account/selectors';
import { sleep } from '@/utils/sleep';
import { askPackages, cancelForSure, hasCome, refreshAccount, registerForSure } from './changePackage';
import { insistOn, isExclusive } from './insisting';
import type { PackageSwitch } from './PackageSwitch';

/** `unclear`: nobody could say yet. The same step then asks, and sends nothing. */
type Result = 'success' | 'failed' | 'unclear' | null;

export interface SwitchState {
  /** 0: the old package goes; 1: the new one comes. */
  step: 0 | 1;
  cancelled: Result;
  registered: Result;
  busy: boolean;
}

const resultOf = (outcome: Outcome<unknown>): Result => {
  if (outcome.is === 'lost' && outcome.isUnclear) return 'unclear';
  return outcome.is === 'done' ? 'success' : 'failed';
};

const START: SwitchState = { step: 0, cancelled: null, registered: null, busy: false };
const TRIES = 6;
const PAUSE = 10_000;

/** A switch goes on when its screen is left, so what is known of it stands here. */
const states = new Map<string, SwitchState>();
const watchers = new Set<() => void>();
/** Those whose page is open. */
const open = new Set<string>();

const whose = () => {
  const state = appBridge.store?.getState();
  return state && selectLogged(state) ? state.account.userInfo.userId : undefined;
};
const keyOf = ({ oldPackage, newPackage }: PackageSwitch) =>
  [whose(), oldPackage.packageCode, newPackage.code].join(' ');

const change = (key: string, news: Partial<SwitchState>) => {
  states.set(key, { ...START, ...states.get(key), ...news });
  for (const tell of watchers) tell();
};
const watch = (watcher: () => void) => {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
};

/**
 * Nothing else says to who has left half-way that no package is left. What is running is waited for, and so is a call. A
 * toast would be closed by the dialogs that follow without a line.
 */
const tellHalfDone = (what: PackageSwitch) =>
  appBridge.NavigatorUtil?.whenFree(() => {
    // Whoever has logged in since has switches of their own.
    const { cancelled, registered, busy } = states.get(keyOf(what)) ?? START;
    if (busy || cancelled !== 'success' || registered === 'success') return;
    const { packageCode: old } = what.oldPackage;
    const { code } = what.newPackage;
    const held = appBridge.store?.getState().account.registeredPackages ?? [];
    // Another one has been bought meanwhile. The list may still hold the old one.
    if (held.some(({ packageCode }) => packageCode !== old && isExclusive(packageCode))) return;
    const rest =
      registered === 'unclear' ? `chưa rõ gói ${code} đã đăng ký chưa` : `gói ${code} chưa được đăng ký`;
    const message = `Gói ${old} đã huỷ, ${rest}.`;
    // An impatient second tap on "back" would close it unread.
    const dialog = { title: 'Đổi gói chưa xong', message, confirmText: t('Close'), dismissable: false };
    withDialogs(({ dialogs }) => dialogs.showDoveNotificationDialog(dialog));
  });

/** How far a switch is. A new visit finds the one that is under way, and starts anew after one that has ended. */
export function useSwitchState(what: PackageSwitch): SwitchState {
  const [mine] = useState(() => {
    const key = keyOf(what);
    if (!states.get(key)?.busy) states.set(key, START);
    return { key, what };
  });
  useEffect(() => {
    open.add(mine.key);
    return () => {
      open.delete(mine.key);
      tellHalfDone(mine.what);
    };
  }, [mine]);
  return useSyncExternalStore(watch, () => states.get(mine.key) ?? START);
}

/**
 * For the dialogs' "try again". Its page may have closed below a dialog: then the page that opened it asks the server
 * anew, and nothing is bought for what was true before.
 */
const whileOpen = (what: PackageSwitch, work: (what: PackageSwitch) => Promise<void>) => () =>
  void (open.has(keyOf(what)) && work(what));

/** Tells whether the session that was there is still the same one: nobody pays for who was here before. */
function watchSession() {
  const user = whose();
  let stays = true;
  const stop = appBridge.store?.subscribe(() => {
    if (whose() !== user) stays = false;
  });
  return { stays: () => stays, stop: () => stop?.() };
}

/**
 * The server needs a while after a cancellation, so a refused registration is tried again. After a lost reply nothing
 * is sent before the server has said that the package isn't there. Only the last refusal is shown.
 */
async function insist(
  { newPackage, ref, missionCommunityId = null }: PackageSwitch,
  stays: () => boolean,
  mine: { isOver: boolean; told: Promise<void> },
): Promise<ApiResponse<boolean>> {
  const isThere = hasCome(newPackage.code);
  let reply: ApiResponse<boolean> = { status: 'error', errors: null };
  for (let n = 1; n <= TRIES; n++) {
    if (n > 1) await Promise.race([sleep(PAUSE), mine.told]);
    if (!stays()) return reply;
    // Another package was wished since: what came of the last try is all there is to know.
    if (mine.isOver) break;
    if (reply.answered === false) {
      const answer = await askPackages();
      if (!stays()) return reply;
      if (!isSuccess(answer)) continue;
      if (isThere(answer)) return { errors: null, data: true };
    }
    reply = await PackageApi.registerPackage(
      newPackage.id,
      undefined,
      undefined,
      n < TRIES,
      ref,
      missionCommunityId,
      newPackage,
    );
    // A slow server may still be at work on it: the one who asks what became of it waits long enough.
    if (reply.data === true || reply.isSlow) break;
  }
  return reply;
}

/** Step 1. Busy until packages and balance are up to date. */
export async function cancelOldPackage(what: PackageSwitch) {
  const key = keyOf(what);
  if (states.get(key)?.busy) return;
  change(key, { busy: true });
  try {
    const { packageCode: code } = what.oldPackage;
    const reason = `Hủy gói ${code} để đăng ký gói ${what.newPackage.code}`;
    const outcome = await cancelForSure({ code, reason, again: whileOpen(what, cancelOldPackage) });
    change(key, { cancelled: resultOf(outcome) });
    if (outcome.is !== 'done') return;
    await refreshAccount();
    change(key, { step: 1 });
  } finally {
    change(key, { busy: false });
    if (!open.has(key)) tellHalfDone(what);
  }
}

/** Step 2. Its outcome shows at once; packages and balance follow. */
export async function registerNewPackage(what: PackageSwitch) {
  const key = keyOf(what);
  if (states.get(key)?.busy) return;
  change(key, { busy: true });
  const session = watchSession();
  try {
    let tell: (is: Outcome<unknown>['is']) => void = () => {};
    const mine = insistOn(what.newPackage.code, new Promise((done) => (tell = done)));
    const outcome = await registerForSure({
      pack: what.newPackage,
      send: () => insist(what, session.stays, mine),
      again: whileOpen(what, registerNewPackage),
    });
    const { is } = outcome;
    tell(is);
    change(key, { registered: resultOf(outcome), busy: false });
    // The server's reason alone names neither package.
    if (is === 'refused' && !mine.isOver && !open.has(key)) tellHalfDone(what);
    if (is === 'done' && session.stays()) await refreshAccount();
  } finally {
    session.stop();
    change(key, { busy: false });
  }
}
