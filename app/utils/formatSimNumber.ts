import { groupDigits } from './formatPhoneNumber';

/** A number on offer, "0912-345-678"; nothing for an empty one. */
export const formatSimNumber = (value: unknown) => (value ? groupDigits(String(value), '-') : undefined);
