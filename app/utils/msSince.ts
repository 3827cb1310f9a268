import { msOf } from './msOf';
import { serverNow } from './serverTime';

/** How long ago that was, in milliseconds; NaN when nobody can say. */
export const msSince = (time: unknown) => serverNow() - msOf(time);
