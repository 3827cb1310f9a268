import { HttpClient } from './HttpClient';
import { ResponseHandlers } from './ResponseHandlers';

const { defaults } = HttpClient;

/** Makes a value the default of a header, for requests that bring none of their own. */
export function setAxiosHeader(key: string, value: string | number | null | undefined) {
  const valid = ResponseHandlers.validateHeader(key, value);
  if (valid === null || valid === undefined) delete defaults[key];
  else defaults[key] = String(valid);
}

/** At logout: no later request may speak for the former user. */
export function clearIdentityHeaders() {
  for (const key of ['apisecret', 'userid', 'phone', 'type']) delete defaults[key];
}
