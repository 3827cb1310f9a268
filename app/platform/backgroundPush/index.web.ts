import type { BackgroundPush } from './types';

/** A closed page gets nothing, and for one that runs the push facility's browser half calls the handlers. */
export const backgroundPush: BackgroundPush = { whenClosed: () => {}, whenRunning: () => {} };
