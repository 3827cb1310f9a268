import type { ApiResponse } from './ApiResponse';

/**
 * THE test of a reply. Each host says success in its own way. Two replies only look like one: a call that failed
 * quietly has `errors` null with `status` "error", and a refused session has an empty `errors` list and no data.
 */
export const isSuccess = (reply: ApiResponse | null | undefined): boolean => {
  if (!reply || typeof reply !== 'object' || reply.status === 'error') return false;
  const { result, errors, status, data } = reply;
  if (result !== undefined) return result === 'success';
  if (errors === null) return true;
  const hasData = data !== undefined && data !== null;
  if (errors !== undefined) return Array.isArray(errors) && !errors.length && hasData;
  // The main API leaves `errors` out now and then; the game and contest services always give a `status`.
  return status === undefined ? hasData : status === 0 || status === '0';
};
