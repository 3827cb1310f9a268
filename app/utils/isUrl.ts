/** People type addresses, also with capitals and a blank before them. */
export const isUrl = (value: unknown) => typeof value === 'string' && /^\s*http/i.test(value);
