import { current, isDraft } from '@reduxjs/toolkit';
import { isVideoMimeType } from '@/utils/isVideoMimeType';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import type { ChatMediaItem, ChatMessage, Conversation, Id, MessageMetadata } from './records';

/** The assistant's id, as a person and as a conversation. */
export const ASSISTANT = 'velkorGPT';

/** The conversation that the user is looking at, if any. */
export interface Viewed {
  threadId?: Id;
  groupId?: Id;
}

const isSame = (one: Viewed, other: Viewed | undefined) =>
  sameId(one.threadId, other?.threadId) || sameId(one.groupId, other?.groupId);

export const isConversationOpen = (one: Viewed, viewed: Viewed | undefined) => isSame(one, viewed);

/** A message's metadata, also when the server sent it as text. */
export function metadataOf({ metadata }: ChatMessage): MessageMetadata {
  if (typeof metadata !== 'string') return metadata ?? {};
  try {
    const read = JSON.parse(metadata) as MessageMetadata | null;
    return read && typeof read === 'object' ? read : {};
  } catch {
    return {};
  }
}

const kindOf = ({ type }: ChatMessage, metadata: MessageMetadata) =>
  type === 'image' && isVideoMimeType(metadata.type) ? 'video' : type;

/** Long conversations are read as they are: each step through a draft costs. */
const plain = <T extends object>(value: T): T => (isDraft(value) ? (current(value as object) as T) : value);

/** Lists of pictures, videos and files, and what each message answers or passes on. */
export function rebuildConversationLinks(conversation: Conversation) {
  const read = plain(conversation).chats.map((chat) => ({ chat, metadata: metadataOf(chat) }));
  const of = (kind: 'image' | 'video' | 'file'): ChatMediaItem[] =>
    read
      .filter(({ chat, metadata }) => kindOf(chat, metadata) === kind)
      .map(({ chat, metadata }) => ({ ...metadata, uri: chat.content, time: chat.time }));
  conversation.imageArr = of('image');
  conversation.videoArr = of('video');
  conversation.fileArr = of('file');

  const byId = new Map(read.map(({ chat }) => [String(chat.chatId), chat]));
  for (const [i, { metadata }] of read.entries()) {
    const { replyFrom, forwardFrom } = metadata;
    const quoted = replyFrom?.chatId === undefined ? undefined : byId.get(String(replyFrom.chatId));
    if (replyFrom) conversation.chats[i].replyFrom = quoted && { ...quoted, replyFrom: undefined };
    if (forwardFrom) conversation.chats[i].forwardFrom = forwardFrom;
  }
}

/** Completes the copy that is being sent, or adds the message, unless it is there already. */
export function mergeMessage({ chats }: Conversation, chat: ChatMessage) {
  const { tempChatId } = metadataOf(chat);
  const held = plain(chats);
  const at = held.findIndex(
    (one) => one.sendStatus === 'sending' && sameId(metadataOf(one).tempChatId, tempChatId),
  );
  if (at >= 0) {
    const { chatId, threadId = chats[at].threadId } = chat;
    Object.assign(chats[at], { sendStatus: 'sent', chatId, threadId });
  } else if (!held.some(({ chatId }) => sameId(chatId, chat.chatId))) chats.push(chat);
}

/** A server's clock and the phone's may differ: only a later message than this is a new one. */
const NEWER = 10;
const isNewer = (time: string | undefined, known: string | undefined) => {
  const [now, before] = [readDate(time), readDate(known)];
  return Boolean(time) && (!known || Boolean(now && before && now.diff(before, 'second') >= NEWER));
};

/** Until its messages are loaded, a conversation shows the last one. */
const placeholder = (id: Viewed, { lastContent, lastTime, lastType, lastUserId }: Conversation) =>
  lastContent
    ? [
        {
          ...id,
          content: lastContent,
          time: lastTime,
          lastType,
          userId: lastUserId,
          chatId: `tempLastChat${id.threadId ?? id.groupId}`,
        },
      ]
    : [];

/**
 * The server's list of conversations with the messages that are held: what arrived while the list was on its way isn't
 * lost. A conversation with something newer than what is known counts as unread.
 */
export function takeConversations<Row extends Conversation>(
  held: Row[],
  rows: Row[],
  idOf: (row: Row) => Viewed,
  viewed: Viewed | undefined,
): Row[] {
  return rows.map((row) => {
    const id = idOf(row);
    const known = held.find((one) => isSame(idOf(one), id));
    const isNew = isNewer(row.lastTime, known?.lastTime) && !isConversationOpen(id, viewed);
    const loaded = Array.isArray(row.chats) ? row.chats : placeholder(id, row);
    return { ...row, isUnread: isNew || known?.isUnread, chats: known ? (known.chats ?? []) : loaded };
  });
}
