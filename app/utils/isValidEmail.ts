export const isValidEmail = (value: unknown) => /^\S+@\S+\.\S+$/.test(String(value));
