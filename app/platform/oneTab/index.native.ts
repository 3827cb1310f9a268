import type { OneTab } from './types';

/** A phone's app runs once. */
export const oneTab: OneTab = { begin: () => true, onLeave() {} };
