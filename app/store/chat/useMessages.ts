import { useEffect } from 'react';
import { persistor } from '@/store/store';
import type { Viewed } from './conversations';
import type { Conversation } from './records';

/**
 * Brings the messages of a conversation that is shown out of the phone's storage. Until they are there it is `inStorage`,
 * and nobody may say that something is missing in it.
 */
export function useMessages(conversation: (Viewed & Conversation) | undefined) {
  const { inStorage, threadId, groupId } = conversation ?? {};
  useEffect(() => {
    // What can't be read, the server brings.
    if (inStorage) void persistor.readMessages({ threadId, groupId }).catch(() => {});
  }, [inStorage, threadId, groupId]);
}
