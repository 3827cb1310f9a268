import { network } from '@/platform/network';
import { ChatApi } from '@/services/api/ChatApi';
import { FILE_GONE } from '@/services/api/upload';
import { appBridge } from '@/services/appBridge';
import { appEvents } from '@/services/appEvents';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { isSuccess } from '@/services/http/isSuccess';
import { explainMyself } from '@/services/http/ResponseHandlers';
import { isUnheard, nextChance } from '@/services/http/untilAnswered';
import { keepLocalCopy } from '@/services/localCopies';
import { generateId } from '@/utils/generateId';
import { getFullUrl } from '@/utils/getFullUrl';
import { sameId } from '@/utils/sameId';
import { serverNow } from '@/utils/serverTime';
import { sleep } from '@/utils/sleep';
import { setDataToSend, type ChatSocketFrame } from '../calls/WebsocketSlice';
import type { AppDispatch, RootState } from '../RootState';
import { ChatSlice } from './ChatSlice';
import { departures } from './departures';
import {
  conversationOf,
  kindOf,
  metadataOf,
  partnerIdOf,
  threadOf,
  threadWith,
  type Viewed,
} from './conversations';
import type { MessageKind } from './messageWords';
import { appendChat, createTempThread } from './operations';
import type { ChatMessage, ChatMessageMetadata, Conversation, Id } from './records';

/** A new message leaves when its bubble has been drawn (ms). */
const BUBBLE_FIRST = 30;
/** So long later words wait for a photo or film (ms). */
const COURTESY = 10_000;
/** So much of a photo or film may leave in vain before its writer decides (percent of its size). */
const MOST_IN_VAIN = 300;
/** So much of it leaves until that is noted: the app may be closed at any moment. */
const STEP = 10;
/** Until the next try, after one that cost something and after one without a line (ms). Each pause is twice the last one. */
const FIRST_PAUSE = { broken: 20_000, 'no line': 2000 };
const LONGEST_PAUSE = 60_000;

/**
 * How a message leaves: it stands in its conversation as "sending" from the first moment on, and stays there until the
 * server's echo completes it. So whatever happens to the line or the app, the state knows what is still to be sent.
 * `deliverWaiting` sends what may leave now, and runs again whenever that may have changed.
 */
type Operation<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

const { changeOwn } = ChatSlice.actions;

export interface Words {
  content: string;
  type?: string;
  metadata?: ChatMessageMetadata;
  replyTo?: ChatMessage;
  missionCommunityId?: string | null;
}

/** Four digits are few: no two messages of a conversation may share them. */
function freshId({ chats, inStorage }: Conversation = { chats: [] }) {
  // Nobody has looked at the earlier ones yet.
  if (inStorage) return generateId(8);
  const isTaken = (id: string) => chats.some((one) => one.metadata && metadataOf(one).tempChatId === id);
  let id = generateId(4);
  for (let tries = 0; isTaken(id) && tries < 100; tries++) id = generateId(4);
  return id;
}

/** What an answer says of the message that it answers; not what that one had answered itself. */
export function quoteOf(chat: ChatMessage): ChatMessageMetadata['replyFrom'] {
  const { chatId, type, content, userId, basicProfile } = chat;
  const { replyFrom: _, ...metadata } = metadataOf(chat);
  return { chatId, type, metadata, content, userId, basicProfile };
}

const isWaiting = ({ sendStatus, bubbleId }: ChatMessage) => sendStatus === 'sending' && Boolean(bubbleId);

/** The own messages that the server hasn't confirmed, and has not refused. */
export const waitingIn = (state: RootState) =>
  [...state.chat.threads, ...state.chat.groups].flatMap(({ chats }) => chats.filter(isWaiting));

/** The own message that a frame carries. Its own id is unique in its conversation only. */
function waitingFor(state: RootState, { toId, groupId, chat = {} }: ChatSocketFrame) {
  const { tempChatId } = metadataOf(chat);
  const me = state.account.userInfo.userId;
  const conversations = groupId
    ? state.chat.groups.filter((one) => sameId(one.groupId, groupId))
    : state.chat.threads.filter((one) => sameId(partnerIdOf(one, me), toId));
  return conversations
    .flatMap(({ chats }) => chats)
    .find((one) => isWaiting(one) && metadataOf(one).tempChatId === tempChatId);
}

export const hasWaiting = (state: RootState) => waitingIn(state).length > 0;

/** The frame that carries a message; null when whom it was for is gone. */
function frameOf(state: RootState, chat: ChatMessage) {
  const { content, type, groupId, missionCommunityId = null } = chat;
  const { tempThreadId: _, ...metadata } = metadataOf(chat);
  const words = { content, type, metadata };
  const isForward = Boolean(metadata.forwardFrom);
  if (groupId) {
    const frame = { command: 'groupChat', groupId };
    return isForward
      ? { ...frame, chat: { ...words, groupId } }
      : { ...frame, chat: words, missionCommunityId };
  }
  const thread = threadOf(state.chat, chat.threadId);
  if (!thread) return null;
  const toId = partnerIdOf(thread, state.account.userInfo.userId);
  if (thread.isTemp) Object.assign(metadata, { tempThreadId: thread.threadId });
  return isForward
    ? { command: 'chat', toId, chat: { ...words, userId: toId } }
    : { command: 'chat', toId, chat: words, missionCommunityId };
}

/**
 * A photo or film that so far is on this phone only. What is passed on isn't: whoever sent it could name any file of this
 * phone as its address.
 */
const isLocal = (chat: ChatMessage) =>
  chat.type === 'image' && !/^https?:/.test(chat.content ?? '') && !metadataOf(chat).forwardFrom;

/** "broken": it has cost something, and another try follows; "no line": nothing has left. */
type Outcome = 'over' | 'broken' | 'no line';

/**
 * One try to bring a photo or film to the chat server. It breaks off when the message no longer waits: somebody has
 * deleted it or its conversation, or its writer has logged out.
 */
const tryUpload =
  (bubbleId: string): Operation<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const waiting = () => waitingIn(getState()).find((one) => one.bubbleId === bubbleId);
    const chat = waiting();
    if (!chat) return 'over';
    const change = (what: Partial<ChatMessage>) => void dispatch(changeOwn({ bubbleId, change: what }));
    const fail = (isFileGone: boolean): Outcome => {
      change({ sendStatus: 'failed', isFileGone });
      return 'over';
    };
    const { content: uri = '', inVain = 0 } = chat;
    // The app was closed amid its last try.
    if (inVain >= MOST_IN_VAIN) return fail(false);
    const metadata = metadataOf(chat);
    const { type = 'image/jpeg', name = 'photo.jpg' } = metadata;
    const stop = new AbortController();
    const ignore = appBridge.store!.subscribe(() => waiting() ?? stop.abort());
    let [sent, noted] = [0, 0];
    const reply = await ChatApi.chatUpload([{ uri, type, name }], {
      signal: stop.signal,
      onSent(more) {
        sent += more;
        if (sent < noted + STEP) return;
        noted = sent;
        change({ inVain: inVain + sent });
      },
    });
    ignore();
    // Nobody needs a dialog for each try.
    if (isUnheard(reply)) explainMyself(reply);
    const path = isSuccess(reply) && Array.isArray(reply.media) ? reply.media[0]?.path : undefined;
    if (path) {
      const url = getFullUrl(path, EndpointConfig.baseUrlChat);
      keepLocalCopy(url, uri);
      change({
        content: url,
        metadata: { ...metadata, tempChatId: freshId(conversationOf(getState().chat, chat)) },
      });
      return 'over';
    }
    if (!isUnheard(reply) || inVain + sent >= MOST_IN_VAIN || !waiting())
      return fail(reply.code === FILE_GONE);
    change({ inVain: inVain + sent });
    return sent ? 'broken' : 'no line';
  };

/** The photos and films that are being uploaded, or wait for it. */
const uploads = new Set<string>();
/** One photo and one film leave at a time: the rest of the app needs the line, too. */
const turns = new Map<MessageKind, Promise<unknown>>();

const upload =
  (chat: ChatMessage): Operation<Promise<void>> =>
  async (dispatch) => {
    const { bubbleId = '' } = chat;
    if (uploads.has(bubbleId)) return;
    uploads.add(bubbleId);
    const kind = kindOf(chat);
    const tries = { broken: 0, 'no line': 0 };
    for (;;) {
      const turn = Promise.resolve(turns.get(kind))
        .then(() => dispatch(tryUpload(bubbleId)))
        .catch((): Outcome => 'no line');
      turns.set(kind, turn);
      const outcome = await turn;
      if (outcome === 'over') break;
      const pause = Math.min(FIRST_PAUSE[outcome] * 2 ** tries[outcome]++, LONGEST_PAUSE);
      await (outcome === 'broken' ? sleep(pause) : nextChance(pause));
    }
    uploads.delete(bubbleId);
    dispatch(deliverWaiting());
  };

/** Whether later words have waited for a photo or film for long enough. */
const patience = new Map<string, boolean>();

/** Later words wait for a photo or film, but not for long. It counts from when there is a line. */
const isOvertaken =
  ({ bubbleId = '' }: ChatMessage): Operation<boolean> =>
  (dispatch, getState) => {
    const isOnline = () => getState().websocket.isLoggedIn;
    const wait = async () => {
      patience.set(bubbleId, false);
      await sleep(COURTESY);
      // A socket may outlive its network for a while.
      if (isOnline() && (await network.type()) !== 'none') patience.set(bubbleId, true);
      else patience.delete(bubbleId);
      dispatch(deliverWaiting());
    };
    if (isOnline() && !patience.has(bubbleId)) void wait();
    return patience.get(bubbleId) === true;
  };

/** Whether the message is on its way after this. */
const hasLeft =
  (chat: ChatMessage): Operation<boolean> =>
  (dispatch, getState) => {
    const { bubbleId = '' } = chat;
    const how = departures.stateOf(chat);
    if (how === 'lost') dispatch(changeOwn({ bubbleId, change: { sendStatus: 'failed' } }));
    if (how !== 'ready') return how !== 'in doubt';
    const frame = frameOf(getState(), chat);
    // The socket takes it at once, or not at all.
    if (frame) dispatch(setDataToSend(frame));
    return !frame || departures.isUnderWay(bubbleId);
  };

/** Sends what the server doesn't have, each conversation in the order in which it was written. */
export const deliverWaiting = (): Operation => (dispatch, getState) => {
  const { groups, threads, groupChanges } = getState().chat;
  for (const conversation of [...threads, ...groups]) {
    const groupId = 'groupId' in conversation ? conversation.groupId : undefined;
    // Who may read is settled first.
    let mayLeave = !groupChanges.some((one) => sameId(one.groupId, groupId));
    for (const chat of conversation.chats.filter(isWaiting)) {
      if (isLocal(chat)) {
        void dispatch(upload(chat));
        const isPassed = dispatch(isOvertaken(chat));
        mayLeave &&= isPassed;
      } else mayLeave &&= dispatch(hasLeft(chat));
    }
  }
};

/** The socket has taken a message. Gives its bubble. */
export const noteDeparture =
  (frame: ChatSocketFrame): Operation<string | undefined> =>
  (dispatch, getState) => {
    const { bubbleId, tries = 0 } = waitingFor(getState(), frame) ?? {};
    if (!bubbleId) return undefined;
    departures.note(bubbleId);
    dispatch(changeOwn({ bubbleId, change: { tries: tries + 1 } }));
    return bubbleId;
  };

/** How long until more can be said of what has left on another line (ms); null when there is nothing like that. */
export function doubtIn(state: RootState): number | null {
  const doubtful = waitingIn(state).filter((one) => departures.stateOf(one) === 'in doubt');
  return doubtful.length ? Math.min(...doubtful.map(departures.doubtOf)) : null;
}

/** Writes into a conversation. The message is seen at once and leaves on the next turn. */
export const writeMessage =
  (to: Viewed, words: Words): Operation<string> =>
  (dispatch, getState) => {
    const { content, type = 'text', replyTo, missionCommunityId } = words;
    const state = getState();
    const { groupId } = to;
    const tempChatId = freshId(conversationOf(state.chat, to));
    const bubbleId = `${serverNow()} ${groupId ?? to.threadId} ${tempChatId}`;
    const metadata = { ...words.metadata, ...(replyTo && { replyFrom: quoteOf(replyTo) }), tempChatId };
    dispatch(
      appendChat({
        command: groupId ? 'groupChat' : 'chat',
        myUserId: state.account.userInfo.userId,
        group: groupId ? { groupId } : null,
        chat: {
          ...(groupId ? { groupId } : { threadId: to.threadId }),
          content,
          type,
          metadata,
          bubbleId,
          missionCommunityId,
          sendStatus: 'sending',
        },
      }),
    );
    setTimeout(() => dispatch(deliverWaiting()), BUBBLE_FIRST);
    return bubbleId;
  };

/** Sends a message once more that the server had refused. */
export const resend =
  (chat: ChatMessage): Operation =>
  (dispatch, getState) => {
    const { bubbleId = '' } = chat;
    const metadata = { ...metadataOf(chat), tempChatId: freshId(conversationOf(getState().chat, chat)) };
    patience.delete(bubbleId);
    dispatch(changeOwn({ bubbleId, change: { sendStatus: 'sending', metadata, tries: 0, inVain: 0 } }));
    dispatch(deliverWaiting());
  };

export interface Forwarded extends Pick<ChatMessage, 'type' | 'content' | 'metadata' | 'chatId'> {
  /** One of the three says whom it goes to. */
  groupId?: Id;
  userId?: Id;
  threadId?: Id;
}

/** Passes a message on. `onDone` runs when the next confirmation of the server is this one's. */
export const forwardMessage =
  (message: Forwarded, onDone: () => void = () => {}): Operation =>
  (dispatch, getState) => {
    const { chat, account } = getState();
    const { type, content, chatId, groupId, userId } = message;
    const { replyFrom: _, forwardFrom: __, ...metadata } = metadataOf(message);
    const { gif, type: mime, size, name, duration } = metadata;
    const fid = generateId(2);
    const me = account.userInfo.userId ?? '';

    const begin = () => {
      const profile = chat.friends.find(({ basicProfile }) => sameId(basicProfile?.id, userId))?.basicProfile;
      return dispatch(createTempThread({ ...profile, id: userId, userId1: me })).payload.threadId;
    };
    const to = groupId
      ? { groupId }
      : { threadId: message.threadId ?? threadWith(chat.threads, me, userId)?.threadId ?? begin() };

    dispatch(
      writeMessage(to, {
        type,
        content: content ?? '',
        metadata: {
          ...metadata,
          forwardFrom: { content, type, chatId, metadata: { gif, type: mime, size, name, duration }, fid },
        },
      }),
    );
    const stop = appEvents.listen('WS', (frame) => {
      stop();
      if (metadataOf(frame?.chat ?? {}).forwardFrom?.fid === fid) onDone();
    });
  };
