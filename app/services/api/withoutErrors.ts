import type { ApiResponse } from '@/services/http/ApiResponse';

/**
 * For the few calls that are done unless an error comes back: a server may leave `errors` out then, and has no data to
 * send either. Everywhere else such a record proves nothing.
 */
export async function withoutErrors<Reply extends ApiResponse>(asked: Promise<Reply>): Promise<Reply> {
  const reply = await asked;
  const saysNothing = [reply.errors, reply.status, reply.result].every((field) => field === undefined);
  return saysNothing ? { ...reply, errors: null } : reply;
}
