import { useMemo, useRef } from 'react';
import { useSame } from '@/hooks/useSame';
import { useUserId } from '@/store/account/selectors';
import { partnerIdOf, partnerOf, threadWith, type Partner } from '@/store/chat/conversations';
import type { ChatGroup, ChatThread, Id } from '@/store/chat/records';
import { useAppSelector } from '@/store/hooks';
import { isValidNumber } from '@/utils/isValidNumber';
import { sameId } from '@/utils/sameId';
import type { ConversationParams } from '../params';

export interface ConversationInfo {
  /** Whom it is with: stays the same when the server gives a new conversation its id. */
  key: string;
  isGroup: boolean;
  group?: ChatGroup;
  thread?: ChatThread;
  groupId?: Id;
  threadId?: Id;
  partnerId?: Id;
  /** The group's members, or the other one alone. */
  partners: Partner[];
  /** The other one is gone. */
  partnerMissing: boolean;
}

/** What doesn't change while people talk: what needs no more isn't drawn anew for each message. */
export type ConversationOutline = Omit<ConversationInfo, 'group' | 'thread'> & {
  group?: Pick<ChatGroup, 'name' | 'image'>;
};

export function useOutline({ group, ...info }: ConversationInfo): ConversationOutline {
  return useSame({
    ...info,
    thread: undefined,
    group: group && { name: group.name, image: group.image },
  });
}

const NOBODY: Partner[] = [];

/** The conversation that a route's params name, as the state knows it. */
export function useConversation(params: ConversationParams): ConversationInfo {
  const me = useUserId();
  const threads = useAppSelector(({ chat }) => chat.threads);
  const groups = useAppSelector(({ chat }) => chat.groups);
  const isGroup = isValidNumber(params.groupId);
  const group = isGroup ? groups.find((one) => sameId(one.groupId, params.groupId)) : undefined;

  // A conversation that began here changes its id with its first message; the other one stays who they are.
  const known = useRef<{ threadId?: Id | null; partnerId?: Id }>({});
  const named = isGroup ? undefined : threads.find((one) => sameId(one.threadId, params.threadId));
  const remembered = sameId(known.current.threadId, params.threadId) ? known.current.partnerId : undefined;
  const partnerId = isGroup
    ? undefined
    : named
      ? partnerIdOf(named, me)
      : (remembered ?? (params.threadId ? undefined : (params.partnerId ?? undefined)));
  const thread = partnerId === undefined ? undefined : (threadWith(threads, me, partnerId) ?? named);
  if (thread) known.current = { threadId: params.threadId ?? thread.threadId, partnerId };

  const partner = thread && partnerOf(thread, me);
  const partners = useMemo<Partner[]>(() => {
    if (group) return Array.isArray(group.users) ? group.users : NOBODY;
    return partner ? [partner] : NOBODY;
  }, [group, partner]);

  return {
    key: isGroup
      ? `group ${params.groupId}`
      : partnerId === undefined
        ? `thread ${params.threadId}`
        : `user ${partnerId}`,
    isGroup,
    group,
    thread,
    groupId: isGroup ? (params.groupId ?? undefined) : undefined,
    threadId: thread?.threadId ?? params.threadId ?? undefined,
    partnerId,
    partners,
    partnerMissing: !isGroup && !partner?.id,
  };
}
