/** A Vietnamese mobile number: nine digits, with or without "0", "84" or "+84" in front. */
export const isValidPhone = (value: unknown) => /^(\+84|84|0)?[35789]\d{8}$/.test(String(value));
