import { isValidPhone } from './isValidPhone';

/** The nine digits of a mobile number without its prefix; any other text unchanged. */
export function trimPhoneNumber(value: unknown): string {
  const text = value === undefined || value === null ? '' : String(value);
  return isValidPhone(text) ? text.slice(-9) : text;
}
