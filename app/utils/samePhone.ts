import { trimPhoneNumber } from './trimPhoneNumber';

/**
 * A number as its fields and servers want it, without what people put between the digits: "0912 345 678",
 * "(091) 234.5678". What is copied from an iPhone's contacts also has signs around it that nobody sees.
 */
export const bareNumber = (text: string) => text.replace(/[\s.()\p{Pd}\p{Cf}]/gu, '');

/** Whether two numbers are the same, in any of their forms. Two people without one aren't the same. */
export const samePhone = (a: string | null | undefined, b: string | null | undefined) =>
  Boolean(a && b) && trimPhoneNumber(bareNumber(a!)) === trimPhoneNumber(bareNumber(b!));
