import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';

/** Whole seconds until then; 0 without a moment, and once it has passed. */
export const secondsTo = (time: unknown) => {
  const moment = readDate(time);
  return moment ? Math.max(0, Math.trunc((moment.valueOf() - serverNow()) / 1000)) : 0;
};
