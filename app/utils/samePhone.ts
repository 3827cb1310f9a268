import { trimPhoneNumber } from './trimPhoneNumber';

/** A number without what people put between its digits: "0912 345 678", "(091) 234.5678". */
export const bareNumber = (text: string) => text.replace(/[\s.()-]/g, '');

/** Whether two numbers are the same, in any of their forms. Two people without one aren't the same. */
export const samePhone = (a: string | null | undefined, b: string | null | undefined) =>
  Boolean(a && b) && trimPhoneNumber(bareNumber(a!)) === trimPhoneNumber(bareNumber(b!));
