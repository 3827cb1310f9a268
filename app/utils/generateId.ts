const MOST = 13;

/** "id" and random hexadecimal digits, for records that live on this phone only. */
export const generateId = (length = 2) =>
  `id${Array.from({ length: Math.min(length, MOST) }, () => Math.floor(Math.random() * 16).toString(16)).join('')}`;
