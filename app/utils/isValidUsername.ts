/** 3 to 30 characters without white space, one Latin letter at the least. */
export const isValidUsername = (value: unknown) =>
  typeof value === 'string' && /^\S{3,30}$/.test(value) && /[a-z]/i.test(value);
