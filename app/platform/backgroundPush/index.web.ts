import type { BackgroundPush } from './types';

/** A closed page gets nothing, and for one behind others the push facility's browser half calls the handler. */
export const backgroundPush: BackgroundPush = { whenClosed: () => {}, whenBehind: () => {} };
