import type { OtherTabs } from './types';

/** A phone's app runs once. */
export const otherTabs: OtherTabs = {
  tellUser() {},
  onUser() {},
  beginAnew() {},
  inTurn: (_what, work) => work(),
  take() {},
  isOurs: () => true,
};
