import type { ApiResponse } from './ApiResponse';

/** The reason that the server itself gives for its refusal, whatever its host. */
export const ownWords = ({ errors, detail, reason, message }: ApiResponse): string =>
  errors?.[0]?.message || detail || reason || message || '';
