import type { ScreenFacility } from './types';

/** A browser tab neither sleeps nor turns; what was asked stands on the page for tests to read. */
const note = (name: string, value: string) => {
  if (typeof document !== 'undefined') document.documentElement.dataset[name] = value;
};

export const screen: ScreenFacility = {
  keepAwake() {
    note('awake', 'yes');
    return () => note('awake', 'no');
  },
  lock: (orientation) => note('orientation', orientation),
  unlock: () => note('orientation', 'free'),
  hideSplash: () => note('splash', 'hidden'),
};
