import type { ApiResponse } from '@/services/http/ApiResponse';

/** The service itself said no. A lost connection, or a login that has ended, says nothing about a record. */
export const isRefusal = (reply: ApiResponse | undefined) =>
  reply?.status !== undefined && reply.status !== 'error' && reply.answered !== false;
