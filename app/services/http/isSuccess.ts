import type { ApiResponse } from './ApiResponse';

/**
 * THE test of a reply. Each host says success in its own way; two replies only look like one: a call that failed
 * quietly has `errors` null with `status` "error", and a refused session has an empty `errors` list.
 */
export const isSuccess = (reply: ApiResponse | null | undefined): boolean => {
  if (!reply || typeof reply !== 'object' || reply.status === 'error') return false;
  if (reply.result !== undefined) return reply.result === 'success';
  if (reply.errors !== undefined) return reply.errors === null;
  return reply.status === 0 || reply.status === '0';
};
