/**
 * Values are escaped whole: a "&" or "#" in a search would cut the query, and phones refuse an address that is only
 * escaped in part. Half a character pair can't be written at all.
 */
const escape = (value: unknown) =>
  encodeURI(String(value).replace(/[\ud800-\udfff]/gu, '\ufffd')).replace(/[&#+]/g, encodeURIComponent);

const pairs = (key: string, value: unknown): string[] => {
  if (value === undefined) return [];
  if (value === null) return [`${key}=`];
  if (value instanceof Date) return [`${key}=${escape(value.toISOString())}`];
  if (typeof value !== 'object') return [`${key}=${escape(value)}`];
  return Object.entries(value).flatMap(([inner, one]) => pairs(`${key}[${inner}]`, one));
};

/** A query with indices for lists and brackets for records: page=0&ids[0]=3&ids[1]=4. */
export const queryText = (params: object) =>
  Object.entries(params)
    .flatMap(([key, value]) => pairs(key, value))
    .join('&');
