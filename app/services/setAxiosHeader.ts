import { HttpClient } from './HttpClient';

/** Makes a value the default of a header, for requests that bring none of their own; nothing removes it. */
export function setAxiosHeader(key: string, value: string | number | null | undefined) {
  const { common } = HttpClient.defaults.headers;
  if (value === null || value === undefined || value === '') delete common[key];
  else common[key] = String(value);
}
