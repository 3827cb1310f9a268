import { trimPhoneNumber } from './trimPhoneNumber';

/** Two numbers in any of their forms. Two people without one aren't the same. */
export const samePhone = (a: string | null | undefined, b: string | null | undefined) =>
  Boolean(a && b) && trimPhoneNumber(a) === trimPhoneNumber(b);
