import type { OtherTabs } from './types';

/** A phone's app runs once. */
export const otherTabs: OtherTabs = {
  tellLeft() {},
  onLeft() {},
  beginAnew() {},
  inTurn: (_what, work) => work(),
  take() {},
  isOurs: () => true,
};
