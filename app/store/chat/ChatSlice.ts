import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import { BaseIcons } from '@/theme/BaseIcons';
import { isValidNumber } from '@/utils/isValidNumber';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import type { Lifetimes } from '@/store/lifetimes';
import { vietnamNow, vietnamTime } from '@/utils/vietnamTime';
import { chatReducers } from './chatReducers';
import {
  ASSISTANT,
  conversationOf,
  groupOf,
  isConversationOpen,
  isPending,
  lastOf,
  mergeMessage,
  metadataOf,
  rebuildConversationLinks,
  takeStored,
  threadOf,
  timeAfter,
  type Viewed,
} from './conversations';
import type {
  CallRecord,
  ChatGroup,
  ChatMessage,
  ChatProfile,
  ChatThread,
  Conversation,
  FriendRecord,
  FriendRequest,
  GroupChange,
  GroupMember,
  Id,
  Unsent,
} from './records';
import { isViewingAssistant, viewedConversation } from './viewing';

export interface AssistantThread extends Conversation {
  /** The user has accepted the assistant's terms. */
  confirmedToUse: boolean;
  threadId: string;
  userId1: string;
  user1: ChatProfile;
  /** "sending": a question is out; "loading": its answer is arriving. */
  state: string;
  limit: number;
  page: number;
}

export interface Draft {
  text: string;
  /** The message that it answers. */
  replyTo?: ChatMessage;
}

export interface ChatState {
  threads: ChatThread[];
  groups: ChatGroup[];
  friends: FriendRecord[];
  friendRequests: FriendRequest[];
  calls?: CallRecord[];
  installedAppContacts: never[];
  /** The conversation with the older assistant, in the form of a thread. */
  chatgpt: AssistantThread;
  /** What the server hasn't agreed to yet, oldest first. */
  groupChanges: GroupChange[];
  /** What was still to be sent when the server ended the session: it waits until its writer is back. */
  unsent: Unsent[];
  /** What the user has begun to write, by whom it is for. */
  drafts: Record<string, Draft>;
  /** The load of friends that counts: one that was asked for before an edit would undo it. */
  friendsRequest?: string;
}

/** A frame of the chat socket, with the current user's id. */
export interface ChatFrame {
  /** "chat" and "groupChat" are the user's own messages, "onChat" and "onGroupChat" other people's. */
  command: 'chat' | 'groupChat' | 'onChat' | 'onGroupChat';
  chat?: ChatMessage;
  group?: { groupId: Id; name?: string } | null;
  from?: { userId: Id; fullname?: string };
  myUserId?: Id | null;
  /** A late line brings what the history has shown already, and some say everything twice. */
  isKnown?: boolean;
}

interface OwnChange {
  bubbleId: string;
  change: Partial<ChatMessage>;
}

export const freshChat = (): ChatState => ({
  threads: [],
  groups: [],
  friends: [],
  friendRequests: [],
  installedAppContacts: [],
  groupChanges: [],
  unsent: [],
  drafts: {},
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

export const chatLifetimes: Lifetimes<ChatState> = {
  threads: 'untilLogout',
  groups: 'untilLogout',
  friends: 'untilLogout',
  friendRequests: 'untilLogout',
  calls: 'untilLogout',
  installedAppContacts: 'untilLogout',
  groupChanges: 'untilLogout',
  // In entries of their own, as all that waits: see `persistence/messages`.
  unsent: 'untilLogout, unstored',
  drafts: 'untilLogout',
  friendsRequest: 'untilLogout, unstored',
  // Every build packs its pictures under handles of its own
  chatgpt: { rest: 'untilLogout', user1: 'always, unstored' },
};

function appendTo(
  conversation: ChatThread | ChatGroup,
  frame: ChatFrame,
  chat: ChatMessage,
  viewed?: Viewed,
) {
  const { command, from, myUserId, isKnown } = frame;
  const received = command === 'onChat' || command === 'onGroupChat';
  const isOwn = !received || sameId(from?.userId, myUserId);
  chat.userId = (received ? from?.userId : myUserId) ?? chat.userId;
  const before = current(conversation.chats);
  // An own message that comes back as a received one is there already.
  const chats = command === 'onChat' && isOwn ? before : mergeMessage(conversation, chat);
  Object.assign(conversation, lastOf(conversation, chat, chats));
  if (!isOwn && !isKnown && !isConversationOpen(conversation, viewed)) conversation.isUnread = true;
  // Words that nobody has answered yet, and that answer nobody, change nothing there: their bubble comes sooner.
  const { replyFrom, forwardFrom } = metadataOf(chat);
  const standsAlone = chat.sendStatus === 'sending' && chat.type === 'text' && !replyFrom && !forwardFrom;
  if (!standsAlone) rebuildConversationLinks(conversation, chats);
}

/** The first message of a thread that so far exists on this phone only: the server has now named the thread. */
function adoptThread(state: ChatState, { command, myUserId }: ChatFrame, chat: ChatMessage) {
  const { tempThreadId } = metadataOf(chat);
  const temp = threadOf(state, tempThreadId);
  if (!temp || command !== 'chat') return;
  chat.userId = myUserId ?? undefined;
  mergeMessage(temp, chat);
  rebuildConversationLinks(temp);
  const threadId = chat.threadId!;
  const { chats, ...more } = current(temp);
  state.threads.push({
    ...more,
    threadId,
    isTemp: false,
    chats: chats.map((one) => ({ ...one, threadId })),
  });
  // What is still on its way is now the named thread's.
  temp.chats = temp.chats.filter((one) => !isPending(one));
}

/** An own message that hasn't arrived yet, wherever it was written. */
function findOwn(state: ChatState, bubbleId: string) {
  for (const conversation of [...state.threads, ...state.groups]) {
    const at = conversation.chats.findIndex((one) => one.bubbleId === bubbleId && isPending(one));
    if (at >= 0) return { conversation, at };
  }
  return null;
}

/** The same change can be under way once. */
export const changeId = ({ groupId, kind, members }: GroupChange) =>
  [groupId, kind, ...members.map(({ basicProfile }) => basicProfile?.id)].join(' ');

interface AssistantWords {
  message: string;
  /** Names an answer that grows. */
  tempChatId?: Id;
  /** Given, and be it null: these are the user's own words. */
  myUserId?: Id | null;
  state?: string;
}

/** What the assistant and its user say; `isWatched`: the user sees it at once. */
function appendToAssistant(chatgpt: AssistantThread, words: AssistantWords, isWatched: boolean) {
  const { message, tempChatId, myUserId, state } = words;
  const isOwn = myUserId !== undefined;
  const growing = isOwn ? undefined : chatgpt.chats.find((one) => sameId(one.tempChatId, tempChatId));
  if (growing) growing.content = (growing.content ?? '') + message;
  else if (isOwn || tempChatId) {
    const time = vietnamNow();
    const chat: ChatMessage = { type: 'text', content: message, time, threadId: ASSISTANT };
    chatgpt.chats.push(
      isOwn ? { ...chat, userId: myUserId ?? '' } : { ...chat, userId: ASSISTANT, tempChatId },
    );
    chatgpt.lastTime = time;
    chatgpt.lastContent = message;
    if (!isOwn && !isWatched) chatgpt.isUnread = true;
  }
  chatgpt.state = isOwn ? 'sending' : (state ?? chatgpt.state);
}

export const ChatSlice = createSlice({
  name: 'slice/ChatSlice',
  initialState: freshChat,
  reducers: {
    /** Dispatch the operation of this name: it says what has to be loaded. */
    appendChat: {
      prepare: (frame: ChatFrame) => ({ payload: frame, meta: { viewed: viewedConversation() } }),
      reducer(state, { payload, meta }: PayloadAction<ChatFrame, string, { viewed?: Viewed }>) {
        if (!payload.chat) return;
        const { threadId: wanted, time } = payload.chat;
        const conversation = wanted ? threadOf(state, wanted) : groupOf(state, payload.group?.groupId);
        const given = readDate(time);
        const chat = { ...payload.chat, time: given ? vietnamTime(given) : timeAfter(conversation?.chats) };
        if (conversation) appendTo(conversation, payload, chat, meta.viewed);
        else if (chat.threadId) adoptThread(state, payload, chat);
      },
    },
    /** Dispatch the operation of this name: it finds the id. */
    createTempThread(state, { payload }: PayloadAction<ChatProfile & { userId1: Id; threadId: Id }>) {
      const { userId1, threadId, ...user2 } = payload;
      const empty = { chats: [], fileArr: [], imageArr: [], videoArr: [] };
      state.threads.push({
        threadId,
        user2,
        userId2: user2.id ?? '',
        userId1,
        user1: { id: userId1 },
        isTemp: true,
        ...empty,
      });
    },
    /** What the storage holds of a conversation. */
    takeStored(state, { payload: { chats, ...id } }: PayloadAction<Viewed & { chats: ChatMessage[] }>) {
      const held = conversationOf(state, id);
      if (held?.inStorage) takeStored(held, chats);
    },
    readThread(state, { payload: { threadId, groupId } }: PayloadAction<Viewed>) {
      const read = threadId ? threadOf(state, threadId) : groupOf(state, groupId);
      if (read) read.isUnread = false;
    },
    /** Alters an own message on its way to the server. */
    changeOwn: {
      prepare: ({ bubbleId, change }: OwnChange) => ({
        payload: {
          bubbleId,
          change: change.sendStatus === 'failed' ? { ...change, failedAt: vietnamNow() } : change,
        },
      }),
      reducer(state, { payload }: PayloadAction<OwnChange>) {
        const found = findOwn(state, payload.bubbleId);
        if (!found) return;
        Object.assign(found.conversation.chats[found.at], payload.change);
        rebuildConversationLinks(found.conversation);
      },
    },
    /** The user gives up an own message that the server has refused. */
    dropOwn(state, { payload }: PayloadAction<string>) {
      const found = findOwn(state, payload);
      if (found) found.conversation.chats.splice(found.at, 1);
    },
    keepDraft(state, { payload: { key, draft } }: PayloadAction<{ key: string; draft: Draft | null }>) {
      if (draft) state.drafts[key] = draft;
      else delete state.drafts[key];
    },
    removeThread(state, { payload }: PayloadAction<Id>) {
      state.threads = state.threads.filter(({ threadId }) => !sameId(threadId, payload));
    },
    addGroup(state, { payload }: PayloadAction<ChatGroup>) {
      if (!isValidNumber(payload.groupId)) return;
      const held = groupOf(state, payload.groupId);
      // A new one has nothing of this yet. The list of groups may have brought it already, and knows more.
      if (!held) state.groups.push({ ...payload, users: payload.users ?? [], chats: payload.chats ?? [] });
    },
    removeGroup(state, { payload }: PayloadAction<Id>) {
      if (isValidNumber(payload))
        state.groups = state.groups.filter(({ groupId }) => !sameId(groupId, payload));
    },
    addMembers(state, { payload }: PayloadAction<{ groupId: Id; user: GroupMember | GroupMember[] }>) {
      const users = groupOf(state, payload.groupId)?.users;
      // The server's list may have brought them already.
      const isHeld = ({ basicProfile }: GroupMember) =>
        users?.some((one) => sameId(one.basicProfile?.id, basicProfile?.id));
      users?.push(...[payload.user].flat().filter((one) => !isHeld(one)));
    },
    removeMember(state, { payload }: PayloadAction<{ groupId: Id; userId: Id }>) {
      const group = groupOf(state, payload.groupId);
      if (group)
        group.users = group.users.filter(({ basicProfile }) => !sameId(basicProfile?.id, payload.userId));
    },
    beginGroupChange(state, { payload }: PayloadAction<GroupChange>) {
      state.groupChanges.push(payload);
    },
    endGroupChange(state, { payload }: PayloadAction<GroupChange>) {
      state.groupChanges = state.groupChanges.filter((one) => changeId(one) !== changeId(payload));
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
      const member = group?.users.find(({ basicProfile }) => sameId(basicProfile?.id, payload.userId));
      if (member) member.nickname = payload.nickname;
    },
    appendChatGPTChat: {
      prepare: (words: AssistantWords) => ({ payload: words, meta: { isWatched: isViewingAssistant() } }),
      reducer({ chatgpt }, { payload, meta }: PayloadAction<AssistantWords, string, { isWatched: boolean }>) {
        appendToAssistant(chatgpt, payload, meta.isWatched);
      },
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
  extraReducers: chatReducers,
});
