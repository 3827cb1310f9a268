import { CallApi } from '@/services/api/CallApi';
import { ChatApi } from '@/services/api/ChatApi';
import { appBridge } from '@/services/appBridge';
import { afterChanges, inTurn } from '@/services/http/afterChanges';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { tellFailure } from '@/services/http/tellFailure';
import { orReload, untilAnswered } from '@/services/http/untilAnswered';
import { generateId } from '@/utils/generateId';
import { sameId } from '@/utils/sameId';
import { createAppAsyncThunk } from '../createAppAsyncThunk';
import type { AppDispatch, RootState } from '../RootState';
import { ChatSlice, type ChatFrame } from './ChatSlice';
import { ASSISTANT, groupOf, lastTimesOf, threadOf, type Viewed } from './conversations';
import { currentTurn } from './currentTurn';
import type { ChatProfile, Conversation, Id } from './records';
import { shownConversation, viewedConversation } from './viewing';

type Operation<Result> = (dispatch: AppDispatch, getState: () => RootState) => Result;

/**
 * Merges a message into its conversation. The dispatched action's payload says whether it was there already, and what the
 * caller has to load: a conversation that isn't held takes no message.
 */
export const appendChat =
  (frame: ChatFrame): Operation<{ payload: ChatFrame & { reloadThreads?: true; reloadGroups?: true } }> =>
  (dispatch, getState) => {
    const { chat, group } = frame;
    const held = getState().chat;
    const conversation = chat?.threadId ? threadOf(held, chat.threadId) : groupOf(held, group?.groupId);
    const isKnown = conversation?.chats.some(({ chatId }) => sameId(chatId, chat?.chatId));
    const isMissing = !conversation && chat && (chat.threadId || group);
    const missing = chat?.threadId ? { reloadThreads: true as const } : { reloadGroups: true as const };
    return dispatch(ChatSlice.actions.appendChat({ ...frame, isKnown, ...(isMissing && missing) }));
  };

/** Begins a conversation that exists on this phone until its first message; the action's payload names it. */
export const createTempThread =
  (profile: ChatProfile & { userId1: Id }): Operation<{ payload: ChatProfile & { threadId: Id } }> =>
  (dispatch, getState) => {
    const { threads } = getState().chat;
    let length = 2;
    let id = generateId(length);
    while (threads.some(({ threadId }) => sameId(threadId, id))) id = generateId(++length);
    return dispatch(ChatSlice.actions.createTempThread({ ...profile, threadId: id }));
  };

/** Groups and conversations that end, begin or change: an older list would undo it. */
export const conversationLists = afterChanges();

/**
 * The lists say what the user was looking at when they arrived: that isn't unread. And how far each conversation was
 * when they were asked for: what has been said since is newer than they are.
 */
async function readList<Reply extends object>(
  held: () => (Viewed & Conversation)[],
  ask: () => Promise<Reply>,
) {
  let before: ReturnType<typeof lastTimesOf> = {};
  const reply = await conversationLists.reading(() => {
    before = lastTimesOf(held());
    return ask();
  });
  return {
    ...reply,
    before,
    viewed: viewedConversation(),
    me: appBridge.store?.getState().account.userInfo.userId,
  };
}

export const thunkGetThreads = createAppAsyncThunk('chat/get-threads', async (_: void, { getState }) => ({
  ...(await readList(() => getState().chat.threads, ChatApi.getThreads)),
  shown: shownConversation(),
}));
export const thunkGetGroups = createAppAsyncThunk('chat/get-groups', (_: void, { getState }) =>
  readList(() => getState().chat.groups, ChatApi.getGroups),
);

/** Friends change on the screen before the server has agreed: a list that doesn't know of it yet would undo it. */
const friendLists = inTurn();

export const thunkGetFriends = createAppAsyncThunk('chat/get-friends', () =>
  friendLists.reading(ChatApi.getFriends),
);

/** What is held of a conversation at this moment: whatever else is there when the reply comes arrived meanwhile. */
const idsOf = (conversation: Conversation | undefined) =>
  (conversation?.chats ?? []).flatMap(({ chatId }) => (chatId === undefined ? [] : [chatId]));

export const thunkGetThreadDetail = createAppAsyncThunk(
  'chat/get-thread-detail',
  async (threadId: Id, { getState }) => {
    const asked = idsOf(threadOf(getState().chat, threadId));
    const reply = await ChatApi.getThreadDetail(threadId);
    return { ...reply, asked, viewed: viewedConversation() };
  },
);
export const thunkGetGroupDetail = createAppAsyncThunk(
  'chat/get-group-detail',
  async (groupId: Id, { getState }) => {
    const asked = idsOf(groupOf(getState().chat, groupId));
    const reply = await conversationLists.reading(() => ChatApi.getGroupDetail(groupId));
    return { ...reply, asked, viewed: viewedConversation() };
  },
);
export const thunkDeleteThread = createAppAsyncThunk('chat/delete-thread', (threadId: Id, { dispatch }) =>
  orReload(conversationLists.changing(ChatApi.deleteThread(threadId)), 'threads', () =>
    dispatch(thunkGetThreads()).unwrap(),
  ),
);

export const thunkGetMyCalls = createAppAsyncThunk('chat/my-calls', async (_: void, { getState }) => {
  const reply = await CallApi.myCalls();
  return { ...reply, myUserId: getState().account.userInfo.userId };
});

export const thunkGetChatGPTHistory = createAppAsyncThunk(
  'chat/chatgpt-history',
  async ({ page, limit }: { page?: number; limit?: number }, { getState }) => {
    const held = () => getState().chat.chatgpt;
    const known = new Set(held().chats);
    const reply = await ChatApi.getChatGPTHistory(page, limit);
    const turn = currentTurn.get();
    // What has been said while the page was on its way, and the question that is being answered.
    const asked = turn && held().chats.findLast(({ userId }) => userId !== ASSISTANT);
    const since = held().chats.filter((chat) => !known.has(chat) || chat === asked);
    return { ...reply, since, turn: turn?.state };
  },
);

export interface Invitation {
  profile: ChatProfile;
  message?: string;
  userId: Id;
  missionCommunityId?: string | null;
}

/** The server's own lists follow, whatever it says. */
async function thenFriends(sent: Promise<ApiResponse>, dispatch: AppDispatch) {
  const reply = await friendLists.changing(sent);
  void untilAnswered('friends', () => dispatch(thunkGetFriends()).unwrap());
  return reply;
}

export const thunkAddFriend = createAppAsyncThunk(
  'chat/add-friend',
  ({ profile: { phone, username }, message, missionCommunityId }: Invitation, { dispatch }) =>
    thenFriends(ChatApi.addFriend({ phone, message, username, missionCommunityId }), dispatch),
);
export const thunkUnfriend = createAppAsyncThunk(
  'chat/unfriend',
  ({ friendId }: { friendId: Id; message?: string }, { dispatch }) =>
    thenFriends(ChatApi.unfriend(friendId), dispatch),
);
/** Somebody's wish to be a friend is answered once, wherever that is done. */
export const requestKey = (userId: Id | undefined) => `friend request ${userId}`;
export const thunkAcceptFriend = createAppAsyncThunk(
  'chat/accept-friend',
  async (userId: Id, { dispatch }) => {
    const reply = await thenFriends(ChatApi.acceptFriend(userId), dispatch);
    // The request comes back into the list: nobody should wonder why.
    if (!isSuccess(reply)) tellFailure(reply);
  },
);
export const thunkRejectFriend = createAppAsyncThunk(
  'chat/reject-friend',
  ({ userId }: { userId: Id; message?: string }, { dispatch }) =>
    thenFriends(ChatApi.rejectFriend(userId), dispatch),
);
