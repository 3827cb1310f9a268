import { isValidPhone } from './isValidPhone';
import { trimPhoneNumber } from './trimPhoneNumber';

/** A mobile number the way people write it, with a leading "0"; any other text unchanged. */
export function padStartPhoneNumber(value: unknown): string {
  const trimmed = trimPhoneNumber(value);
  return isValidPhone(trimmed) ? `0${trimmed}` : trimmed;
}
