import { readDate } from './readDate';
import { serverNow } from './serverTime';

/** How long ago that was, in milliseconds; NaN when nobody can say. */
export const msSince = (time: unknown) => serverNow() - (readDate(time)?.valueOf() ?? NaN);
