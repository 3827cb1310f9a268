import { appBridge } from '@/services/appBridge';
import { ChatActions, ChatSlice, freshChat, type ChatFrame, type ChatState } from './ChatSlice';

const { appendChat, createTempThread } = ChatActions;
const apply = (state: ChatState, ...actions: object[]) =>
  actions.reduce<ChatState>((now, action) => ChatSlice.reducer(now, action as never), state);

const ME = 7;
const conversation = { chats: [], imageArr: [], videoArr: [], fileArr: [] };
const held: ChatState = {
  ...freshChat(),
  threads: [{ ...conversation, threadId: 1, userId1: ME, userId2: 8 }],
  groups: [{ ...conversation, groupId: 12, users: [] }],
};

const looksAt = (name: string, params = {}) => {
  appBridge.rootNavigation = { getCurrentRoute: () => ({ key: name, name, params }) } as never;
};
beforeEach(() => looksAt('DoveHomeScreen'));

const own = (metadata: object, more: object = {}): ChatFrame => ({
  command: 'chat',
  myUserId: ME,
  chat: { threadId: 1, type: 'text', content: 'Chào', metadata, ...more },
});
const received = (chat: object = {}, from = 8): ChatFrame => ({
  command: 'onChat',
  myUserId: ME,
  from: { userId: from },
  chat: { threadId: '1', chatId: 50, type: 'text', content: 'Ơi', ...chat },
});

it('completes the copy that is being sent when its echo arrives', () => {
  const sending = apply(held, appendChat(own({ tempChatId: 'idab' }, { sendStatus: 'sending' })));
  expect(sending.threads[0].chats).toMatchObject([{ sendStatus: 'sending', userId: ME }]);
  const echo = own({ tempChatId: 'idab' }, { chatId: 99 });
  // The server may send a message's metadata as text
  echo.chat!.metadata = JSON.stringify(echo.chat!.metadata);
  const { chats } = apply(sending, appendChat(echo)).threads[0];
  expect(chats).toMatchObject([{ sendStatus: 'sent', chatId: 99 }]);
});

it.each([
  ['elsewhere', 'DoveHomeScreen', {}, true],
  ['in another conversation', 'DoveThreadDetailScreen', { threadId: 2 }, true],
  ['in this conversation', 'DoveThreadDetailScreen', { threadId: '1' }, undefined],
])('marks a received message as unread: the user is %s', (_, name, params, isUnread) => {
  looksAt(name, params);
  const [thread] = apply(held, appendChat(received())).threads;
  expect(thread).toMatchObject({ chats: [{ userId: 8 }], lastContent: 'Ơi' });
  expect(thread.isUnread).toBe(isUnread);
});

it('adds no own message that comes back as a received one', () => {
  const [thread] = apply(held, appendChat(received({}, ME))).threads;
  expect(thread).toMatchObject({ chats: [], lastContent: 'Ơi', isUnread: true });
});

it('asks for the lists when a conversation is not held', () => {
  const stranger = received({ threadId: 5 });
  const group: ChatFrame = {
    ...received({ threadId: undefined }),
    command: 'onGroupChat',
    group: { groupId: 9 },
  };
  expect(apply(held, appendChat(stranger), appendChat(group))).toEqual(held);
  expect([stranger.reloadThreads, group.reloadGroups]).toEqual([true, true]);
});

it('files a temporary conversation under the id that the server gave it', () => {
  const partner = { id: 9, userId1: ME, fullname: 'Lan' } as {
    id: number;
    userId1: number;
    threadId?: string;
  };
  const temporary = apply(held, createTempThread(partner));
  const echo = own({ tempThreadId: partner.threadId, tempChatId: 'idcd' }, { threadId: 77, chatId: 100 });
  const { threads } = apply(temporary, appendChat(echo));
  expect(threads.map(({ threadId }) => threadId)).toEqual([1, partner.threadId, 77]);
  expect(threads[2]).toMatchObject({ user2: { fullname: 'Lan' }, chats: [{ chatId: 100, userId: ME }] });
  expect(echo.reloadThreads).toBe(true);
});

it('sorts media into their lists and finds what a message answers', () => {
  const [thread] = apply(
    held,
    appendChat(received({ chatId: 1, type: 'image', content: 'p.jpg', metadata: { type: 'image/jpeg' } })),
    appendChat(received({ chatId: 2, type: 'image', content: 'v.mp4', metadata: { type: 'video/mp4' } })),
    appendChat(received({ chatId: 3, metadata: { replyFrom: { chatId: 1 } } })),
    appendChat(received({ chatId: 4, metadata: { replyFrom: { chatId: 3 } } })),
    appendChat(received({ chatId: 5, metadata: { replyFrom: { chatId: 999 } } })),
  ).threads;
  expect([thread.imageArr, thread.videoArr]).toMatchObject([[{ uri: 'p.jpg' }], [{ uri: 'v.mp4' }]]);
  expect(thread.chats[2].replyFrom.content).toBe('p.jpg');
  expect(thread.chats[3].replyFrom.replyFrom).toBeUndefined();
  expect(thread.chats[4].replyFrom).toBeUndefined();
});

it('takes groups by number only', () => {
  const { addGroup, removeGroup } = ChatActions;
  const group = { ...conversation, users: [] };
  expect(apply(held, addGroup({ ...group, groupId: 'abc' }), removeGroup('12')).groups).toEqual([]);
});

it('lets an answer of the assistant grow', () => {
  const { appendChatGPTChat } = ChatActions;
  const { chatgpt } = apply(
    held,
    appendChatGPTChat({ message: 'Gói nào rẻ?', myUserId: '' }),
    appendChatGPTChat({ message: 'Velkor', tempChatId: 'a', state: 'loading' }),
    appendChatGPTChat({ message: ' Chill', tempChatId: 'a', state: 'idle' }),
  );
  expect(chatgpt.chats.map(({ content }) => content)).toEqual(['Gói nào rẻ?', 'Velkor Chill']);
  expect(chatgpt).toMatchObject({ lastContent: 'Velkor', isUnread: true, state: 'idle' });
});
