import { readDate } from './readDate';

/** The moment that a time names, in milliseconds. NaN when nobody can say: before and after it is nothing then. */
export const msOf = (time: unknown) => readDate(time)?.valueOf() ?? NaN;
