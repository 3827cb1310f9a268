import { isBefore, kindOf, partnerOf } from '@/store/chat/conversations';
import { isMissed, messageWords } from '@/store/chat/messageWords';
import type {
  ChatGroup,
  ChatMessage,
  ChatThread,
  Conversation,
  FriendRecord,
  Id,
} from '@/store/chat/records';
import { personName } from '@/utils/personName';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';

export type Entry = ChatThread | ChatGroup;

export const isGroup = (entry: Entry): entry is ChatGroup => (entry as ChatGroup).groupId != null;
export const keyOf = (entry: Entry) =>
  isGroup(entry) ? `group ${entry.groupId}` : `thread ${entry.threadId}`;

/** What a conversation is shown by: the group's name and picture, or the other one's. */
export function faceOf(entry: Entry, me: Id | null | undefined) {
  if (isGroup(entry)) return { name: entry.name, avatar: entry.image };
  const partner = partnerOf(entry, me);
  return { name: personName(partner?.nickname, partner?.fullname), avatar: partner?.avatar };
}

/** All conversations but the one with oneself, the newest first. Those in which nothing was said come last. */
export function newestConversations(groups: ChatGroup[], threads: ChatThread[]): Entry[] {
  const all: Entry[] = [...groups, ...threads.filter(({ userId1, userId2 }) => !sameId(userId1, userId2))];
  return all
    .map((entry) => ({ entry, at: readDate(entry.lastTime)?.valueOf() ?? -Infinity }))
    .sort((a, b) => (a.at === b.at ? 0 : b.at - a.at))
    .map(({ entry }) => entry);
}

/** Ids of the friends who are there. */
export const onlineFriends = (friends: FriendRecord[]) =>
  new Set(
    friends
      .filter(({ velkorProfile }) => Number(velkorProfile?.status))
      .map(({ basicProfile }) => String(basicProfile?.id)),
  );

export const isOnline = (entry: Entry, me: Id | null | undefined, online: Set<string>) => {
  const ids = isGroup(entry)
    ? entry.users.flatMap(({ userId, basicProfile }) => [userId, basicProfile?.id])
    : [partnerOf(entry, me)?.id];
  return ids.some((id) => id !== undefined && online.has(String(id)));
};

/** Something of one's own has failed, and nobody else has spoken since. The server's list knows nothing of it. */
export function endsUnsent(conversation: Conversation, me: Id | null | undefined) {
  const { chats, lastTime, lastUserId, isUnread } = conversation;
  // Whoever reads a friend's news finds it there.
  if (isUnread && !sameId(lastUserId, me)) return false;
  // What has been said may rest in the storage, or hasn't been loaded yet: then only the last word is known.
  const isAnswered = ({ time, failedAt = time }: ChatMessage) =>
    [{ time: lastTime, userId: lastUserId }, ...chats].some(
      (one) => one.userId != null && !sameId(one.userId, me) && isBefore({ time: failedAt }, one),
    );
  return chats.some((one) => one.sendStatus === 'failed' && !isAnswered(one));
}

/** What was said last, in one line. */
export const lastWords = ({ lastType, lastContent }: Conversation) =>
  messageWords[kindOf({ lastType })].list({ content: lastContent });

export const isMissedCall = ({ lastType, lastContent }: Conversation) =>
  lastType === 'call' && isMissed({ content: lastContent });
