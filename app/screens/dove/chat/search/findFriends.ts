import type { ChatGroup, ChatMessage, ChatThread, FriendRecord } from '@/store/chat/records';
import { isValidNumber } from '@/utils/isValidNumber';
import { nonAccentVietnamese } from '@/utils/nonAccentVietnamese';
import { bareNumber } from '@/utils/samePhone';
import { trimPhoneNumber } from '@/utils/trimPhoneNumber';

export const folded = (text: unknown) => nonAccentVietnamese(text).toLowerCase();

/** Friends whose name, user name or number holds what was typed, whatever its accents. Each person once. */
export function findFriends(friends: FriendRecord[], text: string): FriendRecord[] {
  if (!text.trim()) return [];
  const wanted = folded(text);
  const bare = bareNumber(text);
  const number = folded(isValidNumber(bare) ? trimPhoneNumber(bare) : text);
  // A number that is still being typed already has its prefix.
  const begun = number.replace(/^(84|0|\+84)/, '');
  const seen = new Set<string>();
  return friends.filter(({ name, phone, basicProfile = {} }) => {
    const { id, fullname, nickname, username } = basicProfile;
    const isHit =
      [name, fullname, nickname, username].some((one) => folded(one).includes(wanted)) ||
      [number, begun].some((digits) => folded(phone).includes(digits));
    if (!isHit || seen.has(String(id))) return false;
    seen.add(String(id));
    return true;
  });
}

/** A message as the search gives it: with its conversation. */
export type FoundMessage = ChatMessage & { thread?: ChatThread; group?: ChatGroup };

/** A conversation with what was found in it in place of its messages. */
export type Found<Row extends ChatThread | ChatGroup> = Row & { chats: FoundMessage[] };

/** What was found, by conversation, in the order of the first hits. */
export function toConversations(messages: FoundMessage[]) {
  const threads = new Map<string, Found<ChatThread>>();
  const groups = new Map<string, Found<ChatGroup>>();
  for (const message of messages) {
    const { thread, group } = message;
    if (thread && typeof thread === 'object') {
      const id = String(thread.threadId ?? message.threadId);
      if (!threads.has(id)) threads.set(id, { ...thread, chats: [] });
      threads.get(id)!.chats.push(message);
    }
    if (group && typeof group === 'object') {
      const id = String(group.groupId ?? message.groupId);
      if (!groups.has(id)) groups.set(id, { ...group, chats: [] });
      groups.get(id)!.chats.push(message);
    }
  }
  return { threads: [...threads.values()], groups: [...groups.values()] };
}
