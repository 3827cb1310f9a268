import type { OtherTabs } from './types';

const channel = typeof BroadcastChannel === 'undefined' ? undefined : new BroadcastChannel('velkor-session');

/** Old browsers, and pages that came without encryption, have none. */
const locks = typeof navigator === 'undefined' ? undefined : (navigator as Partial<Navigator>).locks;
const ours = new Set<string>();
const asked = new Set<string>();

/** The browser gives a lock back when its tab closes. Answers whether this tab has got it. */
const lock = (what: string, options: LockOptions) =>
  new Promise<boolean>((done) => {
    const hold = (got: Lock | null) => {
      done(got !== null);
      return got ? new Promise(() => {}) : undefined;
    };
    // Another tab may take it away.
    locks?.request(`velkor ${what}`, options, hold).catch(() => {
      ours.delete(what);
      done(false);
    });
  });

export const otherTabs: OtherTabs = {
  tellUser: (userId) => channel?.postMessage(userId),
  onUser: (listener) =>
    channel?.addEventListener('message', ({ data }: MessageEvent<string>) => listener(data)),
  beginAnew: () => location.reload(),
  inTurn: (what, work) => (locks ? locks.request(`velkor ${what}`, work) : work()),
  take(what) {
    // Whoever steals a lock from themselves has lost it.
    if (ours.has(what)) return;
    ours.add(what);
    void lock(what, { steal: true });
  },
  isOurs(what, then) {
    if (!locks || ours.has(what)) return true;
    if (asked.has(what)) return false;
    asked.add(what);
    void lock(what, { ifAvailable: true }).then((got) => {
      asked.delete(what);
      if (got) ours.add(what);
      then(got);
    });
    return false;
  },
};
