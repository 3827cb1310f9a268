/** Groups a number's digits: 3-3-3 for nine of them, else 4-3-rest. */
export const groupDigits = (text: string, gap: string) => {
  const first = text.length === 9 ? 3 : 4;
  const second = text.length === 9 ? 6 : 7;
  return [text.slice(0, first), text.slice(first, second), text.slice(second)].join(gap);
};

export function formatPhoneNumber<T>(value: T): T | string {
  return typeof value === 'string' && value ? groupDigits(value, ' ') : value;
}

/** For words around it: a number stays on its line. */
export const phoneInText = (value: unknown) => formatPhoneNumber(String(value)).replaceAll(' ', '\u00a0');
