import type { PushPayload, PushPlace } from './types';

const isSame = (one: unknown, other: unknown) => Boolean(other) && String(one) === String(other);

/** Whether a push tells of that conversation. */
export const isAbout = (payload: PushPayload, { threadId, groupId }: PushPlace) =>
  isSame(payload.threadId, threadId) || isSame(payload.groupId, groupId);
