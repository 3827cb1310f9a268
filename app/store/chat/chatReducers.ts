import { current, type ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { inForm, rowsOf } from '@/services/http/rowsOf';
import { keepList, keepSame } from '@/utils/keepSame';
import { personName } from '@/utils/personName';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import { replies } from '@/store/replies';
import { serverNow } from '@/utils/serverTime';
import { vietnamNow, vietnamTime } from '@/utils/vietnamTime';
import type { ChatState } from './ChatSlice';
import {
  ASSISTANT,
  groupOf,
  isConversationOpen,
  keepTemporary,
  lastOf,
  readConversation,
  readMessage,
  rebuildConversationLinks,
  takeConversations,
  takeMessages,
  threadOf,
  type Viewed,
} from './conversations';
import type * as operations from './operations';
import type {
  AssistantExchange,
  CallRecord,
  ChatGroup,
  ChatMessage,
  ChatProfile,
  ChatThread,
  FriendRecord,
  FriendRequest,
  Id,
} from './records';
import { withoutCopies } from './withoutCopies';

const NOBODY: ChatProfile = { fullname: 'Người dùng không tồn tại' };

/** A friend as shown until the server's list has come. */
const newFriend = (
  userId: Id,
  profile: ChatProfile,
  more: Pick<FriendRecord, 'confirmed' | 'requestMessage'>,
): FriendRecord => ({
  // Who asks two people in a row is the same user both times.
  friendId: `id${profile.id ?? userId}`,
  userId,
  name: personName(profile.fullname, profile.phone),
  phone: profile.phone,
  directFriend: 1,
  updatedTime: new Date(serverNow()).toISOString(),
  installedApp: 1,
  basicProfile: profile,
  velkorProfile: profile.velkorProfile,
  ...more,
});

/** Takes the first request of a person out of the list. */
function takeRequest({ friendRequests }: ChatState, userId: Id): FriendRequest | undefined {
  const at = friendRequests.findIndex((one) => sameId(one.userId, userId));
  return at < 0 ? undefined : friendRequests.splice(at, 1)[0];
}

/** A question and its answer, which may begin with the question once more. */
function messagesOf({ prompt, response, time, userId }: AssistantExchange): ChatMessage[] {
  const asked = readDate(time);
  const text = { type: 'text', threadId: ASSISTANT };
  return [
    { ...text, userId, content: prompt, time: asked ? vietnamTime(asked) : vietnamNow() },
    {
      ...text,
      userId: ASSISTANT,
      content: String(response ?? '').replace(`(${prompt}) `, () => ''),
      time: asked ? vietnamTime(asked.add(1, 'second')) : vietnamNow(),
    },
  ];
}

/** The phone's clock and the server's may differ by this much (ms). */
const APART = 10 * 60_000;

/** The same words of the same side at about the same time: the assistant's conversation has no ids. */
const isOneExchange = (one: ChatMessage, other: ChatMessage) =>
  one.content === other.content &&
  (one.userId === ASSISTANT) === (other.userId === ASSISTANT) &&
  Math.abs((readDate(one.time)?.valueOf() ?? 0) - (readDate(other.time)?.valueOf() ?? 0)) < APART;

/** What the user sees now is no news when the list tells it later. */
function noteRead(conversation: ChatThread | ChatGroup, viewed: Viewed | undefined) {
  const last = conversation.chats.at(-1);
  if (last && isConversationOpen(conversation, viewed))
    Object.assign(conversation, lastOf(conversation, last));
}

/** A change that is seen before the server has agreed needs nothing of its answer. */
const shownBefore = () => {};

/** What the chat's operations change, and when. */
export function chatReducers(builder: ActionReducerMapBuilder<ChatState>) {
  const on = replies(builder);

  on<typeof operations.thunkGetThreads>(
    'chat/get-threads',
    (state, { threads, before, viewed, shown, me }) => {
      if (!Array.isArray(threads)) return;
      const asked = Object.keys(before);
      const held = current(state.threads);
      const rows = rowsOf<ChatThread>(threads.map(readConversation), 'threadId');
      const taken = takeConversations(held, rows, ({ threadId }) => ({ threadId }), viewed, before, me).map(
        (thread) =>
          thread.user1 && thread.user2
            ? thread
            : { ...thread, user1: thread.user1 ?? NOBODY, user2: thread.user2 ?? NOBODY },
      );
      // The server has named it while this list was on its way.
      const since = held.filter(
        ({ threadId, isTemp }) =>
          !isTemp && ![...asked, ...rows.map((row) => row.threadId)].some((id) => sameId(id, threadId)),
      );
      state.threads = keepList(held, keepTemporary(held, [...taken, ...since], shown));
    },
  );
  on<typeof operations.thunkGetGroups>('chat/get-groups', (state, { groups, before, viewed, me }) => {
    if (!Array.isArray(groups)) return;
    const rows = rowsOf<ChatGroup>(groups.map(readConversation), 'groupId');
    const held = current(state.groups);
    const taken = takeConversations(held, rows, ({ groupId }) => ({ groupId }), viewed, before, me);
    state.groups = keepList(
      held,
      taken.map((group) => (Array.isArray(group.users) ? group : { ...group, users: [] })),
    );
  });
  on<typeof operations.thunkGetThreadDetail>(
    'chat/get-thread-detail',
    (state, { thread, chats, asked, viewed }, threadId) => {
      if (!Array.isArray(chats)) return;
      let held = threadOf(state, threadId);
      if (!held) {
        state.threads.push({ ...inForm(readConversation(thread as ChatThread)), threadId, chats: [] });
        held = state.threads.at(-1)!;
      }
      held.chats = takeMessages(held.chats, rowsOf<ChatMessage>(chats.map(readMessage), 'chatId'), asked);
      delete held.inStorage;
      noteRead(held, viewed);
      rebuildConversationLinks(held);
    },
  );
  on<typeof operations.thunkGetGroupDetail>(
    'chat/get-group-detail',
    (state, { group: sent, asked, viewed }, groupId) => {
      if (!sent || typeof sent !== 'object') return;
      const group = inForm(readConversation(sent));
      let held = groupOf(state, groupId);
      // What the answer leaves out stays as it was.
      const known = held?.chats ?? [];
      const chats = Array.isArray(group.chats)
        ? takeMessages(known, rowsOf<ChatMessage>(group.chats, 'chatId'), asked)
        : known;
      const users = Array.isArray(group.users) ? group.users : (held?.users ?? []);
      if (!held) {
        state.groups.push({ ...group });
        held = state.groups.at(-1)!;
      }
      Object.assign(held, group, { chats, users });
      if (Array.isArray(group.chats)) {
        delete held.inStorage;
        noteRead(held, viewed);
      }
      rebuildConversationLinks(held);
    },
  );
  const removeThread = (state: ChatState, wanted: Id) => {
    state.threads = state.threads.filter(({ threadId }) => !sameId(threadId, wanted));
  };
  // Once more at the end: a list that was on its way may have brought it back.
  on<typeof operations.thunkDeleteThread>(
    'chat/delete-thread',
    (state, _, threadId) => removeThread(state, threadId),
    { before: removeThread },
  );

  on<typeof operations.thunkGetFriends>(
    'chat/get-friends',
    (state, { friends, friendRequests }) => {
      if (Array.isArray(friends)) {
        const rows = rowsOf<FriendRecord>(friends, 'userId').filter(
          ({ confirmed, basicProfile }) => Number(confirmed) !== -1 && basicProfile,
        );
        state.friends = keepSame(current(state.friends), rows);
      }
      if (Array.isArray(friendRequests)) {
        state.friendRequests = rowsOf<FriendRequest>(friendRequests, 'userId')
          .filter(({ detail }) => detail)
          .map((one) => ({ ...one, requestMessage: readMessage({ content: one.requestMessage }).content }));
      }
    },
    { newest: 'friendsRequest' },
  );
  on<typeof operations.thunkAddFriend>('chat/add-friend', shownBefore, {
    before({ friends }, { userId, profile, message }) {
      if (!friends.some(({ basicProfile }) => sameId(basicProfile?.id, profile.id)))
        friends.push(newFriend(userId, profile, { confirmed: 0, requestMessage: message }));
    },
  });
  on<typeof operations.thunkUnfriend>('chat/unfriend', shownBefore, {
    before({ friends }, { friendId }) {
      const at = friends.findIndex((one) => sameId(one.friendId, friendId));
      if (at >= 0) friends.splice(at, 1);
    },
  });
  on<typeof operations.thunkAcceptFriend>('chat/accept-friend', shownBefore, {
    before(state, userId) {
      const request = takeRequest(state, userId);
      if (request?.detail) {
        state.friends.push(newFriend(request.userId, request.detail, { confirmed: 1, requestMessage: '' }));
      }
    },
  });
  on<typeof operations.thunkRejectFriend>('chat/reject-friend', shownBefore, {
    before: (state, { userId }) => void takeRequest(state, userId),
  });

  on<typeof operations.thunkGetMyCalls>('chat/my-calls', (state, { calls }) => {
    if (Array.isArray(calls)) state.calls = rowsOf<CallRecord>(calls, 'callId');
  });

  // The first page starts anew, a later one is added once. An answer on its way goes on.
  on<typeof operations.thunkGetChatGPTHistory>(
    'chat/chatgpt-history',
    ({ chatgpt }, { chats, page: given, since, turn }) => {
      chatgpt.state = turn ?? 'idle';
      // The service may give the number as text, and "1" + 1 is no next page.
      const page = Number(given) || 0;
      const messages = rowsOf<AssistantExchange>(chats, 'prompt').flatMap(messagesOf);
      if (!messages.length || (page > 0 && page <= chatgpt.page)) return;
      const held = current(chatgpt).chats;
      chatgpt.chats =
        page > 0
          ? [...held, ...withoutCopies(messages, held, isOneExchange)]
          : [
              ...messages,
              ...withoutCopies(held, messages, isOneExchange).filter((one) => since.includes(one)),
            ];
      chatgpt.page = page;
    },
    {
      failed: ({ chatgpt }, reply) => {
        chatgpt.state = reply?.turn ?? 'idle';
      },
    },
  );
}
