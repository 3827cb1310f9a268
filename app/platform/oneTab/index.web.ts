import { entries } from '../storage/entries';
import type { OneTab } from './types';

/** Whose the app is. Another tab takes it away when the user wants it there. */
const APP = 'velkor';
/** Stays with a tab until it has written everything. */
const STORAGE = 'velkor storage';
/** Held by a tab that still does what it owes. */
const LEAVING = 'velkor leaving';

/** A page that has just been closed, or loaded anew, holds the app a moment longer: who looks here waits so long (ms). */
const AGAIN = 500;
const TRIES = 5;
/** A tab that is awake has begun to leave by then (ms), and has left when a renewal of its login has run out. */
const AWAKE = 1500;
const RENEWED = 40_000;

/** Old browsers, and pages that came without encryption, have none: there each tab has an app. */
const locks = typeof navigator === 'undefined' ? undefined : (navigator as Partial<Navigator>).locks;

let finish = (): Promise<unknown> => Promise.resolve();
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
async function leave() {
  void take(LEAVING, {});
  await finish().catch(() => {});
  entries.waitFor(new Promise(() => {}));
  // On a slow line this page stays for a while.
  end();
  location.reload();
}

/** The app stays in the tab that has it until the user wants it here, or looks here once that one is closed. */
async function takeApp() {
  const notice = document.getElementById('elsewhere')!;
  // Whoever comes back from the bank wants to know here how it ended.
  let isWanted = new URLSearchParams(location.search).has('orderType');
  let tries = 0;
  let goOn = () => {};
  notice.querySelector('button')!.onclick = () => {
    isWanted = true;
    goOn();
  };
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState !== 'visible') return;
    tries = 0;
    goOn();
  });
  while (!(await take(APP, isWanted ? { steal: true } : { ifAvailable: true }, () => void leave()))) {
    tries++;
    if (tries > 1) notice.hidden = false;
    await new Promise<void>((done) => {
      goOn = done;
      if (tries < TRIES) setTimeout(done, AGAIN);
    });
  }
  notice.hidden = true;
}

const holderOf = async (what: string) =>
  (await locks!.query()).held?.find(({ name }) => name === what)?.clientId;

/** Gives the browser's name for this tab. */
async function takeStorage() {
  const onLoss = () => location.reload();
  const wait = (ms: number) => {
    const waiting = new AbortController();
    setTimeout(() => waiting.abort(), ms);
    return take(STORAGE, { signal: waiting.signal }, onLoss);
  };
  if (!(await wait(AWAKE)) && !((await holderOf(LEAVING)) && (await wait(RENEWED)))) {
    // It sleeps or hangs: what it knows is old from now on.
    await entries.shutOut(await holderOf(STORAGE));
    await take(STORAGE, { steal: true }, onLoss);
  }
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
    if (locks)
      entries.waitFor(
        takeApp()
          .then(takeStorage)
          .catch(() => undefined),
      );
    return true;
  },
  onLeave(work) {
    finish = work;
  },
};
