import { current, isDraft } from '@reduxjs/toolkit';
import { isVideoMimeType } from '@/utils/isVideoMimeType';
import { keepList, keepSame } from '@/utils/keepSame';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import { serverNow } from '@/utils/serverTime';
import { vietnamNow, vietnamTime } from '@/utils/vietnamTime';
import { isRecord, outline, type Fields } from '@/store/persistence/fields';
import { isMissed, messageWords, type MessageKind } from './messageWords';
import type {
  ChatGroup,
  ChatMediaItem,
  ChatMessage,
  ChatMessageMetadata,
  ChatProfile,
  ChatThread,
  Conversation,
  GroupMember,
  Id,
} from './records';

/** The assistant's id, as a person and as a conversation. */
export const ASSISTANT = 'velkorGPT';

/** The conversation that the user is looking at, if any. */
export interface Viewed {
  threadId?: Id;
  groupId?: Id;
  /** With whom one has begun that the server hasn't named yet. */
  partnerId?: Id;
}

type Held = { threads: ChatThread[]; groups: ChatGroup[] };
export const threadOf = ({ threads }: Pick<Held, 'threads'>, id: Id | undefined) =>
  threads.find(({ threadId }) => sameId(threadId, id));
export const groupOf = ({ groups }: Pick<Held, 'groups'>, id: Id | undefined) =>
  groups.find(({ groupId }) => sameId(groupId, id));
export const conversationOf = (held: Held, { threadId, groupId }: Viewed) =>
  groupId == null ? threadOf(held, threadId) : groupOf(held, groupId);

export const isSameConversation = (one: Viewed, other: Viewed | undefined) =>
  sameId(one.threadId, other?.threadId) || sameId(one.groupId, other?.groupId);

/** `userId1` and `userId2`: the two whose conversation it is. */
export const isConversationOpen = (
  one: Viewed & Partial<Pick<ChatThread, 'userId1' | 'userId2'>>,
  viewed: Viewed | undefined,
) =>
  isSameConversation(one, viewed) ||
  sameId(one.userId1, viewed?.partnerId) ||
  sameId(one.userId2, viewed?.partnerId);

/** A message's metadata, also when the server sent it as text. */
export function metadataOf({ metadata }: ChatMessage): ChatMessageMetadata {
  if (typeof metadata !== 'string') return metadata ?? {};
  try {
    const read = JSON.parse(metadata) as ChatMessageMetadata | null;
    return read && typeof read === 'object' ? read : {};
  } catch {
    return {};
  }
}

/** More than anybody writes. Millions of letters would hold the phone up for seconds wherever they are shown. */
const LONGEST = 50_000;
/** So many accents or dots in a row, too: what lays out text looks at each of them for every other one. */
const LONGEST_RUN = 1000;

const readText = (sent: unknown) => {
  const text = String(sent).slice(0, LONGEST);
  if (text.length <= LONGEST_RUN) return text;
  return text.replace(/[\p{M}\p{Cf}\p{P}]+/gu, (run) => run.slice(0, LONGEST_RUN));
};

/** Cuts the texts of a copy, also those of the records in it. */
function shorten(fields: Fields) {
  for (const name in fields) {
    const value = fields[name];
    if (typeof value === 'string') fields[name] = readText(value);
    else if (isRecord(value)) shorten(value);
  }
}

/** What is read of a message's metadata: plain values, and records of them. */
export const plainMetadata = (chat: ChatMessage): ChatMessageMetadata =>
  outline(metadataOf(chat), 'gif', 'replyFrom', 'forwardFrom');

/**
 * A message as the server hands it on. Its sender's phone wrote it, and may have written anything: only plain values come
 * in, at the places that are read.
 */
export function readMessage(sent: ChatMessage): ChatMessage {
  const read: ChatMessage = outline(sent ?? {}, 'basicProfile');
  // Only own messages on their way have these. With them, a friend's could have any file of this phone uploaded.
  delete read.sendStatus;
  delete read.bubbleId;
  if (read.content !== undefined) read.content = String(read.content);
  if (sent?.metadata) read.metadata = plainMetadata(sent);
  shorten(read as Fields);
  return read;
}

/** The same of a conversation, which tells what was said last. */
export function readConversation<Row extends Conversation>(sent: Row): Row {
  const read = { ...sent };
  const last = readMessage({ content: read.lastContent, type: read.lastType });
  if (read.lastContent) read.lastContent = last.content;
  if (read.lastType) read.lastType = last.type;
  if (Array.isArray(read.chats)) read.chats = read.chats.map(readMessage);
  return read;
}

/** What a message is: a video is an "image" with a film's type, a sticker a text with a moving picture. */
export function kindOf(chat: ChatMessage, { gif, type: fileType } = metadataOf(chat)): MessageKind {
  // The last message, as the list of conversations tells it, names its type so.
  const { type = chat.lastType } = chat;
  if (type === 'text') return gif ? 'sticker' : 'text';
  if (type === 'image') return isVideoMimeType(fileType) ? 'video' : 'photo';
  return Object.hasOwn(messageWords, type ?? '') ? (type as MessageKind) : 'other';
}

/** Long conversations are read as they are: each step through a draft costs. */
const plain = <T>(value: T): T => (isDraft(value) ? (current(value as object) as T) : value);

/**
 * Lists of pictures, videos and files, and what each message answers or passes on. `chats`: the messages, for who has
 * them as they are now.
 */
export function rebuildConversationLinks(conversation: Conversation, chats = plain(conversation.chats)) {
  const media: Partial<Record<MessageKind, ChatMediaItem[]>> = { photo: [], video: [], file: [] };
  const linked: { i: number; chat: ChatMessage; metadata: ChatMessageMetadata }[] = [];
  for (const [i, chat] of chats.entries()) {
    const metadata = metadataOf(chat);
    media[kindOf(chat, metadata)]?.push({ ...metadata, uri: chat.content, time: chat.time });
    if (metadata.replyFrom || metadata.forwardFrom) linked.push({ i, chat, metadata });
  }
  conversation.imageArr = keepSame(plain(conversation.imageArr), media.photo!);
  conversation.videoArr = keepSame(plain(conversation.videoArr), media.video!);
  conversation.fileArr = keepSame(plain(conversation.fileArr), media.file!);

  if (!linked.length) return;
  const byId = new Map(chats.map((chat) => [String(chat.chatId), chat]));
  for (const { i, chat, metadata } of linked) {
    const quoted =
      metadata.replyFrom?.chatId === undefined ? undefined : byId.get(String(metadata.replyFrom.chatId));
    // A message that is touched is drawn anew. It gets a row of its own: what the state has held can't be written to.
    const touched = keepSame(chat, {
      ...chat,
      ...(metadata.replyFrom && { replyFrom: quoted && { ...quoted, replyFrom: undefined } }),
      ...(metadata.forwardFrom && { forwardFrom: metadata.forwardFrom }),
    });
    if (touched !== chat) conversation.chats[i] = touched;
  }
}

/** Written on this phone, and not yet confirmed. */
export const isPending = ({ sendStatus }: ChatMessage) => sendStatus === 'sending' || sendStatus === 'failed';

const momentOf = (time: string | undefined) => readDate(time)?.valueOf() ?? 0;

/** When something is said now: after all that was said before, also on a phone whose clock is behind the server's. */
export function timeAfter(chats: ChatMessage[] = []) {
  const last = readDate(chats.at(-1)?.time);
  return last && last.valueOf() > serverNow() ? vietnamTime(last) : vietnamNow();
}

/** The last message as the list of conversations tells it, until the messages are loaded. */
const LAST = 'tempLastChat';
/** It stands for a message that hasn't been loaded: nothing else is known of it. */
export const isPreview = (chatId: Id | undefined) => String(chatId).startsWith(LAST);

/**
 * Where a message stands among others. Servers and phones share no finer clock than seconds; within one the server's ids
 * tell which came first, and what it hasn't named yet is the latest. What comes after a preview is newer than that.
 */
export const placeAt = (moment: number, { chatId }: ChatMessage): [second: number, id: number] => [
  Math.floor(moment / 1000),
  isPreview(chatId) ? 0 : Number(chatId) || Infinity,
];
const placeOf = (chat: ChatMessage) => placeAt(momentOf(chat.time), chat);
export const isBefore = (one: ChatMessage, other: ChatMessage) => {
  const [[second, id], [otherSecond, otherId]] = [placeOf(one), placeOf(other)];
  return second < otherSecond || (second === otherSecond && id < otherId);
};

/** How many of the newest messages may have come in another order than they were written. */
const RECENT = 20;

/**
 * What a conversation's row says of it after a message. They may arrive in another order than they were written. `now`:
 * the messages, for who has them as they are.
 */
export function lastOf(
  { chats, inStorage, lastTime }: Conversation,
  chat: ChatMessage,
  now = plain(chats),
): Partial<Conversation> {
  // What was said before the start isn't there to be compared.
  if (inStorage && momentOf(lastTime) > momentOf(chat.time)) return {};
  const recent = now.slice(-RECENT);
  const last = recent.reduce((latest, one) => (isBefore(one, latest) ? latest : one), chat);
  const { time, content, type = last.lastType, userId } = last;
  return { lastTime: time, lastContent: content, lastType: type, lastUserId: userId };
}

/** Completes the copy that is being sent, or adds the message, unless it is there already. Gives all as they are now. */
export function mergeMessage({ chats }: Conversation, chat: ChatMessage): ChatMessage[] {
  const { tempChatId } = metadataOf(chat);
  const held = plain(chats);
  // Other people's phones may give the same id.
  const at = held.findIndex(
    (one) =>
      isPending(one) && sameId(metadataOf(one).tempChatId, tempChatId) && sameId(one.userId, chat.userId),
  );
  const isHeld = held.some(({ chatId }) => sameId(chatId, chat.chatId));
  if (at >= 0 && isHeld) chats.splice(at, 1);
  else if (at >= 0) {
    const { chatId, threadId = chats[at].threadId, content, time } = chat;
    // What refuses a message has no id for it: such an answer doesn't come here.
    Object.assign(chats[at], { sendStatus: 'sent', chatId, threadId, time, ...(content && { content }) });
    // By the server's clock it may be later than what was written after it and is still on its way.
    for (const later of chats.slice(at + 1))
      if (isPending(later) && momentOf(later.time) < momentOf(time)) later.time = time;
  } else if (!isHeld) {
    chats.push(chat);
    // Reading a long draft once more would cost more than all the rest.
    return [...held, chat];
  }
  return plain(chats);
}

/** The messages that rested in the storage, with those that have come since. */
export function takeStored(conversation: Conversation, stored: ChatMessage[]) {
  const since = plain(conversation).chats;
  const known = new Set(since.map(({ chatId }) => String(chatId)));
  // Two tabs may each have stored a message.
  const earlier = stored.filter(({ chatId }) => {
    const isNew = chatId == null || !known.has(String(chatId));
    known.add(String(chatId));
    return isNew;
  });
  conversation.chats = [...earlier, ...since];
  delete conversation.inStorage;
  rebuildConversationLinks(conversation);
}

/**
 * A conversation as the server has just sent it. What was written here and hasn't reached the server stays, and so
 * does what came while the reply was on its way: `asked` are the messages that were held when it was asked for.
 */
export function takeMessages(held: ChatMessage[], rows: ChatMessage[], asked: Id[] = []): ChatMessage[] {
  const bubbles = new Map<string, string>();
  const before = new Map(plain(held).map((chat) => [String(chat.chatId), chat]));
  const sent = new Map<string, ChatMessage>();
  for (const row of rows) {
    const { tempChatId } = metadataOf(row);
    if (tempChatId) sent.set(`${tempChatId} ${row.content}`, row);
  }
  const known = new Set([...asked, ...rows.map(({ chatId }) => chatId)].map(String));
  const more = plain(held).filter((chat) => {
    const { chatId, bubbleId, content } = chat;
    const arrived = isPending(chat) && sent.get(`${metadataOf(chat).tempChatId} ${readText(content)}`);
    if (bubbleId) bubbles.set(String(arrived ? arrived.chatId : chatId), bubbleId);
    if (isPending(chat)) return !arrived;
    return !known.has(String(chatId)) && !isPreview(chatId);
  });
  const named = rows.map((row) => {
    const id = String(row.chatId);
    const was = before.get(id);
    const { replyFrom, forwardFrom } = was ?? {};
    return keepSame(was, { replyFrom, forwardFrom, ...row, bubbleId: bubbles.get(id) });
  });
  return keepList(plain(held), [...named, ...more]);
}

/** A server's clock and the phone's may differ: only a later message than this is a new one. */
const NEWER = 10;
const isNewer = (time: string | undefined, known: string | undefined, by = NEWER) => {
  const [now, before] = [readDate(time), readDate(known)];
  return Boolean(time) && (!known || Boolean(now && before && now.diff(before, 'second') >= by));
};

type Last = Pick<Conversation, 'lastTime' | 'lastContent'>;
/** Whether more has been said than is known. Other words are new ones, however soon they follow. */
export const saysMore = ({ lastTime, lastContent }: Last, known: Last | undefined) =>
  isNewer(lastTime, known?.lastTime, lastContent === known?.lastContent ? NEWER : 1);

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
          chatId: `${LAST}${id.threadId ?? id.groupId}`,
        },
      ]
    : [];

const keyOf = ({ threadId, groupId }: Viewed) => String(threadId ?? groupId);

/** When something was last said in each conversation, by its id. */
type LastTimes = Record<string, string | undefined>;
export const lastTimesOf = (held: (Viewed & Conversation)[]): LastTimes =>
  Object.fromEntries(held.map((one) => [keyOf(one), one.lastTime]));

/**
 * The server's list of conversations with the messages that are held: what arrived while the list was on its way isn't
 * lost, nor is it hidden by what was said `before` that. A conversation with something newer than what is known counts
 * as unread.
 */
export function takeConversations<Row extends Conversation>(
  held: Row[],
  rows: Row[],
  idOf: (row: Row) => Viewed,
  viewed: Viewed | undefined,
  before: LastTimes,
  me?: Id | null,
): Row[] {
  const byId = new Map(plain(held).map((one) => [keyOf(idOf(one)), one]));
  return rows.map((row) => {
    const id = idOf(row);
    const known = byId.get(keyOf(id));
    // Whoever has said the last word has read the others.
    const isAnswered = sameId(row.lastUserId, me);
    // Nobody needs to be told of a call that they have taken.
    const isTalk = row.lastType === 'call' && !isMissed({ content: row.lastContent });
    const isRead = isAnswered || isTalk || isConversationOpen({ ...row, ...id }, viewed);
    const isNew = saysMore(row, known) && !isRead;
    const loaded = Array.isArray(row.chats) ? row.chats : placeholder(id, row);
    const hasGoneOn = known && known.lastTime !== before[keyOf(id)];
    const { lastTime, lastContent, lastType, lastUserId } =
      hasGoneOn && !isNewer(row.lastTime, known.lastTime) ? known : row;
    const last = { lastTime, lastContent, lastType, lastUserId };
    const wasUnread = Boolean(known?.isUnread && (hasGoneOn || !isAnswered));
    const isUnread = isNew || wasUnread;
    if (!known) return { ...row, ...last, isUnread, chats: loaded };
    const { chats, inStorage, imageArr, videoArr, fileArr } = known;
    const media = { imageArr, videoArr, fileArr };
    return keepSame(known, { ...row, ...last, ...media, isUnread, chats, inStorage });
  });
}

type Pair = Partial<Record<'userId1' | 'userId2', Id | null>>;
const isPair = (one: Pair, other: Pair) =>
  (sameId(one.userId1, other.userId1) && sameId(one.userId2, other.userId2)) ||
  (sameId(one.userId1, other.userId2) && sameId(one.userId2, other.userId1));

/**
 * Conversations that exist on this phone only outlast a new list while somebody writes there. Once the list knows the
 * two people, what waits to be sent moves over.
 */
export function keepTemporary(
  held: ChatThread[],
  rows: ChatThread[],
  shown: Viewed | undefined,
): ChatThread[] {
  const kept = [...rows];
  for (const temp of held) {
    if (!temp.isTemp || rows.some(({ threadId }) => sameId(threadId, temp.threadId))) continue;
    const waiting = plain(temp).chats.filter(isPending);
    const at = kept.findIndex((one) => isPair(one, temp));
    if (at < 0) {
      if (waiting.length || sameId(temp.threadId, shown?.threadId)) kept.push(temp);
    } else if (waiting.length) {
      const { threadId, chats } = kept[at];
      kept[at] = { ...kept[at], chats: [...chats, ...waiting.map((one) => ({ ...one, threadId }))] };
    }
  }
  return kept;
}

/** Somebody who takes part: a member of a group, or the other one's profile. */
export type Partner = GroupMember & ChatProfile;

export const partnerWith = (partners: Partner[] | undefined, id: Id | undefined) =>
  partners?.find((one) => sameId(one.userId, id) || sameId(one.id, id) || sameId(one.basicProfile?.id, id));

/** The other one of the two. */
export const partnerIdOf = ({ userId1, userId2 }: ChatThread, me: Id | null | undefined) =>
  sameId(userId1, me) ? userId2 : userId1;
export const partnerOf = ({ userId1, user1, user2 }: ChatThread, me: Id | null | undefined) =>
  sameId(userId1, me) ? user2 : user1;

/** The conversation of two people: the one that the server knows, else the one that has begun here. */
export function threadWith(threads: ChatThread[], me: Id | null | undefined, partner: Id | undefined) {
  const theirs = threads.filter((one) => isPair(one, { userId1: me, userId2: partner }));
  return theirs.find(({ isTemp }) => !isTemp) ?? theirs[0];
}
