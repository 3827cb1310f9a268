import type { Store } from '@reduxjs/toolkit';
import { storage } from '@/platform/storage';
import { ChatSlice } from '@/store/chat/ChatSlice';
import { isPending, type Viewed } from '@/store/chat/conversations';
import type { ChatGroup, ChatMessage, ChatThread, Id, Unsent } from '@/store/chat/records';
import type { RootState } from '@/store/RootState';
import { sameId } from '@/utils/sameId';
import { serverNow } from '@/utils/serverTime';
import type { Changes } from './changes';
import { isRecord } from './fields';
import { seal, unseal } from './seal';

type Held = ChatThread | ChatGroup;
type Chat = Pick<RootState['chat'], 'threads' | 'groups'>;
type Talk = Pick<RootState['chat'], 'threads' | 'groups' | 'unsent'>;

/** How many messages share an entry: a change writes one of these, however long its conversation is. */
const PAGE = 50;
export const MESSAGES = 'messages/';
export const WAITING = 'waiting/';

const placeOf = ({ threadId, groupId }: Viewed) =>
  `${MESSAGES}${groupId == null ? `thread ${threadId}` : `group ${groupId}`}/`;

/** What hasn't reached the server has an entry of its own. */
const isApart = (chat: ChatMessage) => Boolean(isPending(chat) && chat.bubbleId);
const settledOf = ({ chats }: Held) => chats.filter((chat) => !isApart(chat));

/** A conversation without its messages. One that only this phone knows has few, and keeps them. */
function headOf(conversation: Held) {
  const { chats: _, imageArr: _images, videoArr: _videos, fileArr: _files, ...head } = conversation;
  return (head as ChatThread).isTemp
    ? { ...head, chats: settledOf(conversation) }
    : { ...head, inStorage: true };
}
export const headsOf = (rows: Held[]) => rows.map(headOf);

const conversationsOf = ({ threads, groups }: Chat): Held[] => [...threads, ...groups];
const isSame = (one: Viewed, other: Viewed) =>
  other.groupId == null ? sameId(one.threadId, other.threadId) : sameId(one.groupId, other.groupId);

export const unsentIn = (chat: Chat): Unsent[] =>
  conversationsOf(chat).flatMap((one) =>
    one.chats.filter(isApart).map((message) => ({ chat: message, head: headOf({ ...one, chats: [] }) })),
  );

export const isUnsent = (entry: unknown): entry is Unsent =>
  isRecord(entry) && isRecord(entry.chat) && isRecord(entry.head);

const listOf = <Row>(rows: Row[] | undefined) => (Array.isArray(rows) ? rows : []);

/** The stored conversations as the state holds them: what is still to be sent is there from the start. */
export function withWaiting(heads: Chat, waiting: Unsent[]): Chat {
  const whole = <Row extends Held>(rows: Row[]) =>
    listOf(rows)
      .filter(isRecord)
      .map((row) => ({ ...row, chats: listOf(row.chats) }));
  const chat = { threads: whole(heads.threads), groups: whole(heads.groups) };
  for (const { chat: message, head } of waiting) {
    const rows: Held[] = 'groupId' in head ? chat.groups : chat.threads;
    let held = rows.find((one) => isSame(one, head));
    // Earlier builds' tabs wrote over each other's lists.
    if (!held) rows.push((held = { ...head, chats: [] } as Held));
    held.chats = [...held.chats, message];
  }
  return chat;
}

interface Page {
  key: string;
  chats: ChatMessage[];
}

/** What the storage holds of a conversation. */
interface Shelf {
  /** The messages as they were when they were last looked through. */
  chats?: ChatMessage[];
  pages: Page[];
  /** All pages are known. Without it they are those that this run has added. */
  isRead: boolean;
}

const isSameList = (one: ChatMessage[], other: ChatMessage[]) =>
  one.length === other.length && one.every((chat, i) => chat === other[i]);

/** Keeps the messages of each conversation in pages of their own, and reads them when the conversation opens. */
export function makeMessageStore(store: Store<RootState>) {
  const shelves = new Map<string, Shelf>();
  const reading = new Map<string, Promise<void>>();
  let waiting = new Map<string, ChatMessage>();
  let count = 0;
  const newKey = (place: string) => `${place}${serverNow()} ${String(++count).padStart(6, '0')}`;

  /** Lays the messages over the pages that are there, and writes those that say something else now. */
  function fill(
    shelf: Shelf,
    place: string,
    chats: ChatMessage[],
    put: (page: Page) => void,
    changes: Changes,
  ) {
    const pages: Page[] = [];
    let at = 0;
    for (const [i, { key, chats: before }] of shelf.pages.entries()) {
      const grows = i === shelf.pages.length - 1;
      const now = chats.slice(at, at + (grows ? Math.max(PAGE, before.length) : before.length));
      at += now.length;
      if (!now.length) changes.remove(key);
      else pages.push({ key, chats: now });
      if (now.length && !isSameList(before, now)) put(pages.at(-1)!);
    }
    for (; at < chats.length; at += PAGE) {
      pages.push({ key: newKey(place), chats: chats.slice(at, at + PAGE) });
      put(pages.at(-1)!);
    }
    shelf.pages = pages;
  }

  function collectWaiting(chat: Talk, writer: Id | null | undefined, changes: Changes) {
    const now = new Map<string, ChatMessage>();
    for (const one of [...unsentIn(chat), ...chat.unsent]) {
      const { bubbleId } = one.chat;
      now.set(bubbleId!, one.chat);
      if (waiting.get(bubbleId!) !== one.chat) changes.put(`${WAITING}${bubbleId}`, seal(writer, one));
    }
    for (const id of waiting.keys()) if (!now.has(id)) changes.remove(`${WAITING}${id}`);
    waiting = now;
  }

  return {
    /** The conversations that the storage holds, as they have just been read. */
    begin(chat: Chat) {
      for (const one of conversationsOf(chat)) {
        if (!(one as ChatThread).isTemp)
          shelves.set(placeOf(one), { chats: one.chats, pages: [], isRead: !one.inStorage });
        for (const message of one.chats) if (isApart(message)) waiting.set(message.bubbleId!, message);
      }
    },

    /** Their user has left. */
    forget(changes: Changes) {
      shelves.clear();
      waiting.clear();
      changes.removeAll(MESSAGES);
      changes.removeAll(WAITING);
    },

    /** Gathers what has changed since the last time. */
    collect({ chat, account }: RootState, changes: Changes) {
      const all = conversationsOf(chat);
      const owner = account.userInfo.userId;
      // Who is back after the end of their session, or after a start that couldn't read this, finds it again.
      collectWaiting(chat, owner ?? account.lastUserId, changes);
      const places = new Set<string>();
      for (const one of all) {
        if ((one as ChatThread).isTemp) continue;
        const place = placeOf(one);
        places.add(place);
        const shelf = shelves.get(place) ?? { pages: [], isRead: false };
        shelves.set(place, shelf);
        if (shelf.chats === one.chats && (shelf.isRead || one.inStorage)) continue;
        shelf.chats = one.chats;
        if (!one.inStorage && !shelf.isRead) {
          // The server has brought all of it before anybody read what was here.
          changes.removeAll(place);
          Object.assign(shelf, { pages: [], isRead: true });
        }
        fill(shelf, place, settledOf(one), (page) => changes.put(page.key, seal(owner, page.chats)), changes);
      }
      for (const place of shelves.keys()) {
        if (places.has(place)) continue;
        shelves.delete(place);
        changes.removeAll(place);
      }
    },

    /** Brings a conversation's earlier messages into the state, once. */
    read(conversation: Viewed): Promise<void> {
      const find = () => conversationsOf(store.getState().chat).find((one) => isSame(one, conversation));
      const place = placeOf(conversation);
      const work = async () => {
        const entries = await storage.getAll(place).catch(() => storage.getAll(place));
        // Meanwhile the server may have brought it, or the user may have gone.
        if (!find()?.inStorage) return;
        const owner = String(store.getState().account.userInfo.userId ?? '');
        const shelf = shelves.get(place) ?? { pages: [], isRead: false };
        const own = new Set(shelf.pages.map(({ key }) => key));
        const pages = entries
          .filter(([key]) => !own.has(key))
          .map(([key, text]) => {
            const entry = unseal(text);
            const isTheirs = entry?.owner === owner && Array.isArray(entry.value);
            return { key, chats: isTheirs ? (entry.value as ChatMessage[]).filter(isRecord) : [] };
          }) as Page[];
        const chats = pages.flatMap((page) => page.chats);
        // Each run has begun a page: many that are almost empty are written anew as a few.
        const isScattered = pages.length > 8 + (2 * chats.length) / PAGE;
        const known = isScattered ? pages.map(({ key }) => ({ key, chats: [] })) : pages;
        shelves.set(place, { pages: [...known, ...shelf.pages], isRead: true });
        store.dispatch(ChatSlice.actions.takeStored({ ...conversation, chats }));
      };
      if (!find()?.inStorage) return Promise.resolve();
      const running = reading.get(place) ?? work().finally(() => reading.delete(place));
      reading.set(place, running);
      return running;
    },
  };
}
