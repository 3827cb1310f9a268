/**
 * A number as people save it, in international form: "+84" and nine digits. Null when it is no mobile number.
 * "84" in front is the country only when nine digits follow: a number may start with these digits itself.
 */
export function internationalPhone(saved: string): string | null {
  const digits = saved.replace(/\D/g, '');
  const own = digits.replace(digits.length === 11 ? /^84/ : /^0/, '');
  return /^[35789]\d{8}$/.test(own) ? `+84${own}` : null;
}
