import { entries } from '../storage/entries';
import type { OneTab } from './types';

/** Held by the tab that has the app, until it has written everything. */
const STORAGE = 'velkor storage';
/** Taken from it by another one where the user wants the app. */
const APP = 'velkor';
/** Held by a tab that still does what it owes. */
const LEAVING = 'velkor leaving';

/** A page that has just been closed, or loaded anew, holds the app a moment longer (ms). */
const AGAIN = 500;
/** A tab that is awake has begun to leave by then (ms), and has left when a renewal of its login has run out. */
const AWAKE = 1500;
const RENEWED = 40_000;

/** Old browsers, and pages that came without encryption, have none: there each tab has an app. */
const locks = typeof navigator === 'undefined' ? undefined : (navigator as Partial<Navigator>).locks;

let finish = (): Promise<unknown> => Promise.resolve();
let hasLost = false;
let end = () => {};
const ended = new Promise<void>((done) => (end = done));

/** Whether this tab has got it, to keep it until it has ended or another tab takes it away. */
const take = (what: string, options: LockOptions, onLoss = () => {}) =>
  new Promise<boolean>((done, fail) => {
    let isOurs = false;
    const keep = (lock: Lock | null) => {
      isOurs = lock !== null;
      done(isOurs);
      return isOurs ? ended : undefined;
    };
    locks!.request(what, options, keep).catch((error) => {
      if (isOurs) onLoss();
      else if (options.signal?.aborted) done(false);
      else fail(error);
    });
  });

/** Nothing of this run is left then, as after closing the app. */
const beginAnew = () => location.reload();

async function leave() {
  hasLost = true;
  void take(LEAVING, {});
  await finish().catch(() => {});
  entries.waitFor(new Promise(() => {}));
  // On a slow line this page stays for a while.
  end();
  beginAnew();
}

const holderOf = async (what: string) =>
  (await locks!.query()).held?.find(({ name }) => name === what)?.clientId;

async function takeOver() {
  await take(APP, { steal: true }, () => void leave());
  const wait = (ms: number) => {
    const waiting = new AbortController();
    setTimeout(() => waiting.abort(), ms);
    return take(STORAGE, { signal: waiting.signal }, beginAnew);
  };
  const isFree = (await wait(AWAKE)) || ((await holderOf(LEAVING)) && (await wait(RENEWED)));
  // Meanwhile the user may want the app in a third one.
  if (hasLost) return new Promise<never>(() => {});
  if (isFree) return true;
  // It sleeps or hangs: what it knows is old from now on. Into a full storage it can't write that either.
  await entries.shutOut(await holderOf(STORAGE)).catch(() => {});
  return take(STORAGE, { steal: true }, beginAnew);
}

/**
 * The app stays in the tab that has it until the user wants it here, or looks here once that one is closed. Gives the
 * browser's name for this tab.
 */
async function takeTurn() {
  const notice = document.getElementById('elsewhere')!;
  let isWanted = false;
  let tries = 0;
  let most = 2;
  let goOn = () => {};
  notice.querySelector('button')!.onclick = () => {
    isWanted = true;
    goOn();
  };
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState !== 'visible') return;
    // The browser shows it before the one that is being closed has gone.
    [tries, most] = [0, 5];
    goOn();
  });
  while (!isWanted && !(await take(STORAGE, { ifAvailable: true }, beginAnew))) {
    tries++;
    if (tries > 1) notice.hidden = false;
    await new Promise<void>((done) => {
      goOn = done;
      if (tries < most) setTimeout(done, AGAIN);
    });
  }
  notice.hidden = true;
  if (isWanted) await takeOver();
  else void take(APP, {}, () => void leave());
  return holderOf(STORAGE);
}

export const oneTab: OneTab = {
  begin() {
    try {
      // Where a browser blocks cookies, this throws when it is only named.
      if (!localStorage) return true;
    } catch {
      document.getElementById('blocked')!.hidden = false;
      return false;
    }
    // What "Back" brings from the browser's memory has lost its turn.
    window.addEventListener('pageshow', ({ persisted }) => persisted && location.reload());
    if (locks) entries.waitFor(takeTurn().catch(() => undefined));
    return true;
  },
  onLeave(work) {
    finish = work;
  },
};
