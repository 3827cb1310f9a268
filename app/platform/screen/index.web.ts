import type { ScreenFacility } from './types';

/** A browser tab neither sleeps nor turns; what was asked stands on the page for tests to read. */
const note = (name: string, value: string) => {
  if (typeof document !== 'undefined') document.documentElement.dataset[name] = value;
};

/** A picture that doesn't come holds the first screen up no longer (ms). */
const LONGEST = 6000;

const isSeen = (picture: HTMLImageElement) => {
  const { left, right, top, bottom } = picture.getBoundingClientRect();
  return right > 0 && left < innerWidth && bottom > 0 && top < innerHeight;
};

const settled = (picture: HTMLImageElement) =>
  new Promise((done) => {
    picture.addEventListener('load', done);
    picture.addEventListener('error', done);
  });

const cover = typeof document === 'undefined' ? null : document.getElementById('start');
let release = () => {};

/** The faces and pictures that the first screen still waits for. */
function missing(): Promise<unknown>[] {
  const pictures = [...document.images].filter((one) => !one.complete && isSeen(one)).map(settled);
  // To be asked first: what has just been drawn may need another face.
  const faces = document.fonts?.ready;
  return document.fonts?.status === 'loading' ? [faces, ...pictures] : pictures;
}

/** The page's own picture (public/index.html) fades out, once the faces and pictures of what it covers are there. */
async function uncover() {
  if (!cover || cover.dataset.leaves) return;
  cover.dataset.leaves = 'yes';
  // First the cover leaves, and what is stored gets drawn to its end: the mascot comes a moment after his home.
  if ('requestIdleCallback' in window) requestIdleCallback(release, { timeout: 300 });
  else setTimeout(release, 100);
  const awaited = missing();
  if (awaited.length)
    await Promise.race([Promise.all(awaited), new Promise((done) => setTimeout(done, LONGEST))]);
  cover.className = 'gone';
  setTimeout(() => cover.remove(), 300);
}

export const screen: ScreenFacility = {
  keepAwake() {
    note('awake', 'yes');
    return () => note('awake', 'no');
  },
  lock: (orientation) => note('orientation', orientation),
  unlock: () => note('orientation', 'free'),
  hideSplash() {
    note('splash', 'hidden');
    void uncover();
  },
  uncover: () => void uncover(),
  covered: cover
    ? new Promise((done) => {
        release = () => {
          screen.covered = undefined;
          done();
        };
      })
    : undefined,
};
