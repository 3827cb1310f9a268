/** Only what would end or split the query is escaped; the servers read the rest as it stands. */
const escape = (value: unknown) => String(value).replace(/[%&#+]/g, encodeURIComponent);

const pairs = (key: string, value: unknown): string[] => {
  if (value === undefined) return [];
  if (value === null) return [`${key}=`];
  if (value instanceof Date) return [`${key}=${value.toISOString()}`];
  if (typeof value !== 'object') return [`${key}=${escape(value)}`];
  return Object.entries(value).flatMap(([inner, one]) => pairs(`${key}[${inner}]`, one));
};

/** A query with indices for lists and brackets for records: page=0&ids[0]=3&ids[1]=4. */
export const queryText = (params: object) =>
  Object.entries(params)
    .flatMap(([key, value]) => pairs(key, value))
    .join('&');
