import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type { ServerValue } from '@/services/http/ApiResponse';
import { appBridge } from '@/services/appBridge';
import { BaseIcons } from '@/theme/BaseIcons';
import { generateId } from '@/utils/generateId';
import { isValidNumber } from '@/utils/isValidNumber';
import { isVideoMimeType } from '@/utils/isVideoMimeType';
import { localNow } from '@/store/now';
import type { Lifetimes } from '@/store/lifetimes';

type Id = string | number;

export interface ChatMessage {
  /** The server's id; absent while the message is being sent. */
  chatId?: Id;
  threadId?: Id;
  groupId?: Id;
  userId?: Id;
  type?: string;
  /** The text, or the address of the picture, video or file. */
  content?: string;
  time?: string;
  sendStatus?: 'sending' | 'sent';
  /** From a server it may be JSON text. `tempChatId` is the sender's own id of the message. */
  metadata?: ServerValue;
  replyFrom?: ServerValue;
  forwardFrom?: ServerValue;
  [field: string]: ServerValue;
}

/** A message's metadata with its address and time. */
export interface ChatMediaItem {
  uri?: string;
  time?: string;
  [field: string]: ServerValue;
}

interface Conversation {
  chats: ChatMessage[];
  lastTime?: string;
  lastContent?: string;
  lastType?: string;
  lastUserId?: Id;
  isUnread?: boolean;
  imageArr: ChatMediaItem[];
  videoArr?: ChatMediaItem[];
  fileArr: ChatMediaItem[];
  [field: string]: ServerValue;
}

export interface ChatThread extends Conversation {
  threadId: Id;
  userId1: Id;
  userId2: Id;
  user1?: ServerValue;
  user2?: ServerValue;
  /** A local thread that the server doesn't know yet. */
  isTemp?: boolean;
}

export interface ChatGroup extends Conversation {
  groupId: Id;
  name?: string;
  image?: string;
  users: ServerValue[];
}

/** A friend, or a request that the user sent (`confirmed` 0). */
export interface FriendRecord {
  friendId?: Id;
  userId: Id;
  confirmed: number;
  basicProfile?: ServerValue;
  [field: string]: ServerValue;
}

/** A request that another user sent. */
export interface FriendRequest {
  userId: Id;
  detail?: ServerValue;
}

export interface AssistantThread extends Conversation {
  confirmedToUse: boolean;
  threadId: string;
  userId1: string;
  user1: ServerValue;
  state: string;
  limit: number;
  page: number;
}

export interface ChatState {
  threads: ChatThread[];
  groups: ChatGroup[];
  friends: FriendRecord[];
  friendRequests: FriendRequest[];
  calls: ServerValue[];
  installedAppContacts: ServerValue[];
  /** The conversation with the older assistant, in the form of a thread. */
  chatgpt: AssistantThread;
}

/** A frame of the chat socket, with the current user's id; the reducer writes its requests to reload into it. */
export interface ChatFrame {
  command: 'chat' | 'groupChat' | 'onChat' | 'onGroupChat';
  chat?: ChatMessage;
  group?: { groupId: Id };
  from?: { userId: Id };
  myUserId?: Id;
  reloadThreads?: boolean;
  reloadGroups?: boolean;
}

const ASSISTANT = 'velkorGPT';

export const freshChat = (): ChatState => ({
  threads: [],
  groups: [],
  friends: [],
  friendRequests: [],
  calls: [],
  installedAppContacts: [],
  chatgpt: {
    confirmedToUse: false,
    threadId: ASSISTANT,
    userId1: ASSISTANT,
    user1: {
      fullname: 'Trợ lý Pako AI',
      avatar: BaseIcons.icVelkorGPTLogo,
      velkorProfile: { status: 1 },
      id: ASSISTANT,
      status: 1,
    },
    chats: [],
    state: 'idle',
    isUnread: false,
    lastType: 'text',
    imageArr: [],
    fileArr: [],
    limit: 100,
    page: 0,
  },
});

const same = (a: Id | null | undefined, b: Id | null | undefined) =>
  a !== undefined && a !== null && b !== undefined && b !== null && String(a) === String(b);

const asRecord = (value: ServerValue): ServerValue => {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return null;
  }
};

/** Lists of pictures, videos and files, and what each message answers or passes on. */
export function rebuildConversationLinks(conversation: Conversation) {
  const of = (wanted: 'image' | 'video' | 'file') =>
    conversation.chats
      .filter(({ type, metadata }) => {
        const kind = type === 'image' && isVideoMimeType(asRecord(metadata)?.type) ? 'video' : type;
        return kind === wanted;
      })
      .map(({ metadata, content, time }) => ({ ...asRecord(metadata), uri: content, time }));
  conversation.imageArr = of('image');
  conversation.videoArr = of('video');
  conversation.fileArr = of('file');

  const quotable = conversation.chats.filter(({ chatId }) => chatId !== undefined);
  const byId = new Map(quotable.map((chat) => [String(chat.chatId), { ...chat, replyFrom: undefined }]));
  for (const chat of conversation.chats) {
    const metadata = asRecord(chat.metadata);
    if (metadata?.replyFrom) chat.replyFrom = byId.get(String(metadata.replyFrom.chatId));
    if (metadata?.forwardFrom) chat.forwardFrom = metadata.forwardFrom;
  }
}

/** Whether the user is looking at this conversation. */
export function isConversationOpen(one: { threadId?: Id; groupId?: Id }) {
  const route = appBridge.rootNavigation?.getCurrentRoute();
  const params = route?.params as { threadId?: Id; groupId?: Id } | undefined;
  if (route?.name !== 'DoveThreadDetailScreen') return false;
  return same(params?.threadId, one.threadId) || same(params?.groupId, one.groupId);
}

/** Completes the copy that is being sent, or adds the message. */
function merge(conversation: Conversation, chat: ChatMessage) {
  const tempChatId = asRecord(chat.metadata)?.tempChatId;
  const sending = conversation.chats.find(
    (one) => one.sendStatus === 'sending' && same(asRecord(one.metadata)?.tempChatId, tempChatId),
  );
  if (!sending) return void conversation.chats.push(chat);
  sending.sendStatus = 'sent';
  sending.chatId = chat.chatId;
  if (chat.threadId !== undefined) sending.threadId = chat.threadId;
}

function appendTo(conversation: ChatThread | ChatGroup, frame: ChatFrame, chat: ChatMessage) {
  const { command, from, myUserId } = frame;
  const received = command === 'onChat' || command === 'onGroupChat';
  chat.userId = received ? from?.userId : myUserId;
  // An own message that comes back as a received one is there already.
  if (!(command === 'onChat' && same(from?.userId, myUserId))) merge(conversation, chat);
  conversation.lastTime = localNow();
  conversation.lastContent = chat.content;
  conversation.lastType = chat.type;
  if (received && !isConversationOpen(conversation)) conversation.isUnread = true;
  rebuildConversationLinks(conversation);
}

/** The first message of a thread that so far exists on this phone only: the server has now named the thread. */
function adoptThread(state: ChatState, frame: ChatFrame, chat: ChatMessage) {
  const tempThreadId = asRecord(chat.metadata)?.tempThreadId;
  const temp = state.threads.find(({ threadId }) => same(threadId, tempThreadId));
  if (!temp || frame.command !== 'chat') return;
  chat.userId = frame.myUserId;
  merge(temp, chat);
  rebuildConversationLinks(temp);
  state.threads.push({ ...current(temp), threadId: chat.threadId as Id });
}

const groupOf = (state: ChatState, id: Id) => state.groups.find(({ groupId }) => same(groupId, id));

export const chatLifetimes: Lifetimes<ChatState> = {
  threads: 'untilLogout',
  groups: 'untilLogout',
  friends: 'untilLogout',
  friendRequests: 'untilLogout',
  calls: 'untilLogout',
  installedAppContacts: 'untilLogout',
  // Every build packs its pictures under handles of its own
  chatgpt: { rest: 'untilLogout', user1: 'always, unstored' },
};

export const ChatSlice = createSlice({
  name: 'slice/ChatSlice',
  initialState: freshChat,
  reducers: {
    appendChat(state, { payload }: PayloadAction<ChatFrame>) {
      if (!payload.chat) return;
      const time = dayjs(payload.chat.time ?? undefined);
      const chat = { ...payload.chat, time: (time.isValid() ? time : dayjs()).format('YYYY-MM-DD HH:mm:ss') };
      const thread = chat.threadId
        ? state.threads.find(({ threadId }) => same(threadId, chat.threadId))
        : groupOf(state, payload.group?.groupId as Id);
      if (thread) return appendTo(thread, payload, chat);
      if (chat.threadId) {
        payload.reloadThreads = true;
        adoptThread(state, payload, chat);
      } else if (payload.group) payload.reloadGroups = true;
    },
    createTempThread(state, { payload }: PayloadAction<{ id: Id; userId1: Id; threadId?: Id }>) {
      const threadId = generateId();
      const { userId1, ...user2 } = payload;
      state.threads.push({
        threadId,
        user2,
        userId2: payload.id,
        userId1,
        user1: { id: userId1 },
        isTemp: true,
        chats: [],
        fileArr: [],
        imageArr: [],
        videoArr: [],
      });
      payload.threadId = threadId;
    },
    readThread(state, { payload }: PayloadAction<{ threadId?: Id; groupId?: Id }>) {
      const one = payload.threadId
        ? state.threads.find(({ threadId }) => same(threadId, payload.threadId))
        : groupOf(state, payload.groupId as Id);
      if (one) one.isUnread = false;
    },
    removeThread(state, { payload }: PayloadAction<Id>) {
      state.threads = state.threads.filter(({ threadId }) => !same(threadId, payload));
    },
    addGroup(state, { payload }: PayloadAction<ChatGroup>) {
      if (isValidNumber(payload.groupId)) state.groups.push(payload);
    },
    removeGroup(state, { payload }: PayloadAction<Id>) {
      if (isValidNumber(payload))
        state.groups = state.groups.filter(({ groupId }) => !same(groupId, payload));
    },
    addMembers(state, { payload }: PayloadAction<{ groupId: Id; user: ServerValue }>) {
      groupOf(state, payload.groupId)?.users.push(...[payload.user].flat());
    },
    removeMember(state, { payload }: PayloadAction<{ groupId: Id; userId: Id }>) {
      const group = groupOf(state, payload.groupId);
      if (group)
        group.users = group.users.filter(({ basicProfile }) => !same(basicProfile?.id, payload.userId));
    },
    renameGroup(state, { payload }: PayloadAction<{ groupId: Id; name: string }>) {
      const group = groupOf(state, payload.groupId);
      if (group) group.name = payload.name;
    },
    updateGroupImage(state, { payload }: PayloadAction<{ groupId: Id; image: string }>) {
      const group = groupOf(state, payload.groupId);
      if (group) group.image = payload.image;
    },
    updateMemberNickname(state, { payload }: PayloadAction<{ groupId: Id; userId: Id; nickname: string }>) {
      const group = groupOf(state, payload.groupId);
      const member = group?.users.find(({ basicProfile }) => same(basicProfile?.id, payload.userId));
      if (member) member.nickname = payload.nickname;
    },
    appendChatGPTChat(
      { chatgpt },
      { payload }: PayloadAction<{ message: string; tempChatId?: Id; myUserId?: Id | null; state?: string }>,
    ) {
      const { message, tempChatId, myUserId, state } = payload;
      const own = myUserId !== undefined;
      const growing = own ? undefined : chatgpt.chats.find((one) => same(one.tempChatId, tempChatId));
      if (growing) growing.content = (growing.content ?? '') + message;
      else {
        const chat: ChatMessage = {
          ...(own ? { userId: myUserId ?? '' } : { userId: ASSISTANT, tempChatId }),
          type: 'text',
          content: message,
          time: localNow(),
          threadId: ASSISTANT,
        };
        chatgpt.chats.push(chat);
        chatgpt.lastTime = chat.time;
        chatgpt.lastContent = message;
        const watching = appBridge.rootNavigation?.getCurrentRoute()?.name === 'DoveChatGPTDetailScreen';
        if (!own && !watching) chatgpt.isUnread = true;
      }
      chatgpt.state = own ? 'sending' : (state ?? chatgpt.state);
    },
    setChatGPTState({ chatgpt }, { payload }: PayloadAction<string>) {
      chatgpt.state = payload;
    },
    readChatGPT({ chatgpt }) {
      chatgpt.isUnread = false;
      chatgpt.state = 'idle';
    },
    confirmUseChatGPT({ chatgpt }) {
      chatgpt.confirmedToUse = true;
    },
  },
});

export const ChatActions = ChatSlice.actions;
