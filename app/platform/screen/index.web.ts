import type { ScreenFacility } from './types';

/** A browser tab neither sleeps nor turns; what was asked stands on the page for tests to read. */
const note = (name: string, value: string) => {
  if (typeof document !== 'undefined') document.documentElement.dataset[name] = value;
};

/** The page's own picture (public/index.html) fades out. */
function uncover() {
  const cover = typeof document === 'undefined' ? null : document.getElementById('start');
  if (!cover || cover.className) return;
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
    uncover();
  },
  uncover,
};
