import { entries } from '../storage/entries';
import type { OneTab } from './types';

/** Whose the app is. Another tab takes it away when the user wants it there. */
const APP = 'velkor';
/** Stays with a tab until its page has gone, and all is written. */
const STORAGE = 'velkor storage';
/** Held by a tab that still does what it owes. */
const LEAVING = 'velkor leaving';

/** A page that has just been closed, or loaded anew, holds nothing any more (ms). */
const CLOSED = 500;
/** A tab that is awake has begun to leave by then (ms), and has left when a renewal of its login has run out. */
const AWAKE = 1500;
const RENEWED = 40_000;

/** Old browsers, and pages that came without encryption, have none: there each tab has an app. */
const locks = typeof navigator === 'undefined' ? undefined : (navigator as Partial<Navigator>).locks;

let finish = (): Promise<unknown> => Promise.resolve();

const within = (ms: number): LockOptions => {
  const waiting = new AbortController();
  setTimeout(() => waiting.abort(), ms);
  return { signal: waiting.signal };
};

/** Whether this tab has got it, to keep it until its page goes or another tab takes it away. */
const take = (what: string, options: LockOptions = {}, onLoss = () => {}) =>
  new Promise<boolean>((done, fail) => {
    let isOurs = false;
    const keep = () => {
      isOurs = true;
      done(true);
      return new Promise(() => {});
    };
    locks!.request(what, options, keep).catch((error) => {
      if (isOurs) onLoss();
      else if (options.signal?.aborted) done(false);
      else fail(error);
    });
  });

/** Nothing of this run is left then, as after closing the app. */
async function leave() {
  void take(LEAVING);
  await finish().catch(() => {});
  location.reload();
}

/** The app stays in the tab that has it until the user wants it here, or looks here once that one is closed. */
async function takeApp() {
  const notice = document.getElementById('elsewhere')!;
  const press = new Promise<LockOptions>((done) => {
    notice.querySelector('button')!.onclick = () => done({ steal: true });
  });
  const look = () =>
    new Promise<LockOptions>((done) => {
      document.addEventListener('visibilitychange', () => done(within(CLOSED)), { once: true });
    });
  // Whoever comes back from the bank wants to know here how it ended.
  const isReturn = new URLSearchParams(location.search).has('orderType');
  let how = isReturn ? { steal: true } : within(CLOSED);
  while (!(await take(APP, how, () => void leave()))) {
    notice.hidden = false;
    how = await Promise.race([press, look()]);
  }
  notice.hidden = true;
}

async function takeStorage() {
  const isLeaving = async () => (await locks!.query()).held?.some(({ name }) => name === LEAVING);
  // It slept or hung while the app went on elsewhere: what it knows is old.
  const stop = () => {
    entries.waitFor(new Promise(() => {}));
    location.reload();
  };
  const wait = (ms: number) => take(STORAGE, within(ms), stop);
  if (!(await wait(AWAKE)) && !((await isLeaving()) && (await wait(RENEWED))))
    await take(STORAGE, { steal: true }, stop);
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
          .catch(() => {}),
      );
    return true;
  },
  onLeave(work) {
    finish = work;
  },
};
