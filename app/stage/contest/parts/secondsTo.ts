import { readDate } from '@/utils/readDate';

/** Whole seconds until then; 0 without a moment, and once it has passed. */
export const secondsTo = (time: unknown) => {
  const moment = readDate(time);
  return moment ? Math.max(0, Math.trunc((moment.valueOf() - Date.now()) / 1000)) : 0;
};
