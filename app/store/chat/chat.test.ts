import { configureStore } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import { appBridge } from '@/services/appBridge';
import { newestFirst } from '@/shared/components/chat/daySections';
import { rootReducer } from '../rootReducer';
import { ChatActions } from './actions';
import type { ChatFrame } from './ChatSlice';
import { keepTemporary, readMessage, takeMessages } from './conversations';
import type { ChatMessage } from './records';

const { appendChat, createTempThread, addGroup, removeGroup, appendChatGPTChat, readThread } = ChatActions;
const ME = 7;
const LAN = 8;

const looksAt = (name: string, params = {}) => {
  appBridge.rootNavigation = { getCurrentRoute: () => ({ key: name, name, params }) } as never;
};

/** A phone with one conversation and one group. */
function phone() {
  const empty = { chats: [], imageArr: [], videoArr: [], fileArr: [] };
  const initial = rootReducer(undefined, { type: 'start' });
  const held = {
    threads: [{ ...empty, threadId: 1, userId1: ME, userId2: LAN }],
    groups: [{ ...empty, groupId: 12, users: [] }],
  };
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: { ...initial, chat: { ...initial.chat, ...held } },
    middleware: (standard) => standard({ serializableCheck: false }),
  });
  return { ...store, chat: () => store.getState().chat };
}
beforeEach(() => looksAt('DoveHomeScreen'));

const own = (metadata: object, more: object = {}): ChatFrame => ({
  command: 'chat',
  myUserId: ME,
  chat: { threadId: 1, type: 'text', content: 'Chào', metadata, ...more },
});
const received = (chat: object = {}, from = LAN): ChatFrame => ({
  command: 'onChat',
  myUserId: ME,
  from: { userId: from },
  chat: { threadId: '1', chatId: 50, type: 'text', content: 'Ơi', ...chat },
});
const inGroup = (command: 'groupChat' | 'onGroupChat', chat: object, groupId = 12): ChatFrame => ({
  command,
  myUserId: ME,
  from: { userId: ME },
  group: { groupId },
  chat: { type: 'text', content: 'Chào cả nhà', ...chat },
});
const sending = own({ tempChatId: 'idab' }, { sendStatus: 'sending' });

describe('a message', () => {
  it.each<[what: string, frames: ChatFrame[], chats: object[], thread: object]>([
    ['is seen while it is being sent', [sending], [{ sendStatus: 'sending', userId: ME }], {}],
    [
      'is complete once its echo has come',
      [sending, own({ tempChatId: 'idab' }, { chatId: 99 })],
      [{ sendStatus: 'sent', chatId: 99, content: 'Chào' }],
      { lastContent: 'Chào' },
    ],
    [
      'is known by its own id also in text',
      [
        sending,
        {
          ...sending,
          chat: { ...sending.chat, sendStatus: undefined, chatId: 99, metadata: '{"tempChatId":"idab"}' },
        },
      ],
      [{ sendStatus: 'sent', chatId: 99 }],
      {},
    ],
    [
      'of another own phone is added',
      [sending, own({ tempChatId: 'idcd' }, { chatId: 99 })],
      [{ sendStatus: 'sending' }, { chatId: 99, userId: ME }],
      {},
    ],
    [
      'of a friend is added and unread',
      [received()],
      [{ userId: LAN }],
      { isUnread: true, lastContent: 'Ơi' },
    ],
    ['that comes twice stands once', [received(), received()], [{ chatId: 50 }], {}],
    [
      'of the user that comes back as received is there already',
      [received({}, ME)],
      [],
      { lastContent: 'Ơi' },
    ],
    [
      'without a readable time has come now',
      [received({ time: 'x' })],
      [{ time: expect.stringMatching(/^20\d\d-/) }],
      {},
    ],
  ])('%s', (_, frames, chats, thread) => {
    const { dispatch, chat } = phone();
    for (const frame of frames) dispatch(appendChat(frame));
    const [held] = chat().threads;
    expect(held.chats).toMatchObject(chats);
    expect(held.chats).toHaveLength(chats.length);
    expect(held).toMatchObject(thread);
  });

  it.each([
    ['behind', 90],
    ['ahead of', -90],
  ])("stands where it was said on a phone whose clock is %s the server's", (_, seconds) => {
    const { dispatch, chat } = phone();
    const serverTime = (more: number) =>
      dayjs()
        .add(seconds + more, 'second')
        .toISOString();
    const order = () =>
      newestFirst(chat().threads[0].chats)
        .map(({ content }) => content)
        .reverse();
    const say = (content: string) =>
      dispatch(appendChat(own({ tempChatId: content }, { content, sendStatus: 'sending' })));
    const arrive = (content: string, chatId: number, time: string) =>
      dispatch(appendChat(own({ tempChatId: content }, { content, chatId, time })));

    dispatch(appendChat(received({ content: 'Đi không?', time: serverTime(0) })));
    say('Đi');
    say('Mấy giờ?');
    expect(order()).toEqual(['Đi không?', 'Đi', 'Mấy giờ?']);
    arrive('Đi', 51, serverTime(2));
    expect(order()).toEqual(['Đi không?', 'Đi', 'Mấy giờ?']);
    arrive('Mấy giờ?', 52, serverTime(3));
    dispatch(appendChat(received({ content: 'Bảy giờ', chatId: 53, time: serverTime(5) })));
    expect(order()).toEqual(['Đi không?', 'Đi', 'Mấy giờ?', 'Bảy giờ']);
  });

  it.each([
    ['elsewhere', 'DoveHomeScreen', {}, true],
    ['in another conversation', 'DoveThreadDetailScreen', { threadId: 2 }, true],
    ['in this conversation', 'DoveThreadDetailScreen', { threadId: '1' }, undefined],
  ])('counts as read only by who sees it: the user is %s', (_, name, params, isUnread) => {
    looksAt(name, params);
    const { dispatch, chat } = phone();
    dispatch(appendChat(received()));
    expect(chat().threads[0].isUnread).toBe(isUnread);
    dispatch(readThread({ threadId: 1 }));
    expect(chat().threads[0].isUnread).toBe(false);
  });

  it('in a group is complete once the group has it', () => {
    const { dispatch, chat } = phone();
    const metadata = { tempChatId: 'idab' };
    dispatch(appendChat(inGroup('groupChat', { sendStatus: 'sending', metadata })));
    dispatch(appendChat(inGroup('onGroupChat', { chatId: 70, metadata })));
    expect(chat().groups[0].chats).toMatchObject([{ sendStatus: 'sent', chatId: 70, userId: ME }]);
  });

  it('of somebody else never stands in for an own one, whatever id their phone gave it', () => {
    const { dispatch, chat } = phone();
    const metadata = { tempChatId: 'idab' };
    dispatch(appendChat(inGroup('groupChat', { sendStatus: 'sending', metadata })));
    const theirs = inGroup('onGroupChat', { chatId: 71, content: 'Tới rồi', metadata });
    dispatch(appendChat({ ...theirs, from: { userId: LAN } }));
    expect(chat().groups[0].chats).toMatchObject([
      { sendStatus: 'sending', content: 'Chào cả nhà', userId: ME },
      { chatId: 71, content: 'Tới rồi', userId: LAN },
    ]);
  });

  it('of a conversation that is not held asks for the lists and changes nothing', () => {
    const { dispatch, chat } = phone();
    const before = chat();
    const stranger = dispatch(appendChat(received({ threadId: 5 })));
    const group = dispatch(appendChat(inGroup('onGroupChat', {}, 9)));
    expect([stranger.payload.reloadThreads, group.payload.reloadGroups]).toEqual([true, true]);
    expect(chat()).toEqual(before);
    expect(dispatch(appendChat(received())).payload).not.toHaveProperty('reloadThreads');
  });

  it('gives a new conversation its name', () => {
    const { dispatch, chat } = phone();
    const { threadId } = dispatch(createTempThread({ id: 9, userId1: ME, fullname: 'Lan' })).payload;
    const metadata = { tempThreadId: threadId, tempChatId: 'idcd' };
    const first = own(metadata, { threadId, sendStatus: 'sending' });
    dispatch(appendChat(first));
    const { payload } = dispatch(appendChat(own(metadata, { threadId: 77, chatId: 100 })));
    expect(payload.reloadThreads).toBe(true);
    expect(chat().threads.map((one) => one.threadId)).toEqual([1, threadId, 77]);
    expect(chat().threads[2]).toMatchObject({
      userId2: 9,
      user2: { fullname: 'Lan' },
      chats: [{ chatId: 100, threadId: 77, userId: ME, sendStatus: 'sent' }],
    });
  });
});

it('never begins two conversations under one name', () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  const { dispatch } = phone();
  const begin = () => dispatch(createTempThread({ id: 9, userId1: ME })).payload.threadId;
  expect([begin(), begin()]).toEqual(['id88', 'id888']);
  jest.restoreAllMocks();
});

it('sorts media into their lists and finds what a message answers', () => {
  const { dispatch, chat } = phone();
  for (const [chatId, more] of [
    { type: 'image', content: 'p.jpg', metadata: { type: 'image/jpeg' } },
    { type: 'image', content: 'v.mp4', metadata: '{"type":"video/mp4"}' },
    { metadata: { replyFrom: { chatId: 1 } } },
    { metadata: { replyFrom: { chatId: 3 } } },
    { metadata: { replyFrom: { chatId: 999 } } },
  ].entries()) {
    dispatch(appendChat(received({ chatId: chatId + 1, ...more })));
  }
  const [{ imageArr, videoArr, chats }] = chat().threads;
  expect([imageArr, videoArr]).toMatchObject([[{ uri: 'p.jpg' }], [{ uri: 'v.mp4' }]]);
  expect(chats[2].replyFrom?.content).toBe('p.jpg');
  expect(chats[3].replyFrom?.replyFrom).toBeUndefined();
  expect(chats[4].replyFrom).toBeUndefined();
});

it('takes groups by number only', () => {
  const { dispatch, chat } = phone();
  dispatch(addGroup({ groupId: 'abc', users: [], chats: [] }));
  dispatch(removeGroup('12'));
  expect(chat().groups).toEqual([]);
});

it('lets an answer of the assistant grow', () => {
  const { dispatch, chat } = phone();
  dispatch(appendChatGPTChat({ message: 'Gói nào rẻ?', myUserId: '' }));
  expect(chat().chatgpt.state).toBe('sending');
  dispatch(appendChatGPTChat({ message: 'Velkor', tempChatId: 'a', state: 'loading' }));
  dispatch(appendChatGPTChat({ message: ' Chill', tempChatId: 'a', state: 'loading' }));
  dispatch(appendChatGPTChat({ message: '', state: 'idle' }));
  const { chatgpt } = chat();
  expect(chatgpt.chats.map(({ content }) => content)).toEqual(['Gói nào rẻ?', 'Velkor Chill']);
  expect(chatgpt).toMatchObject({ lastContent: 'Velkor', isUnread: true, state: 'idle' });
});

describe('a conversation that is loaded', () => {
  const rows = [
    { chatId: 1, content: 'cũ' },
    { chatId: 2, content: 'đã tới', metadata: '{"tempChatId":"idaa"}' },
  ];
  const own = (tempChatId: string, content: string) => ({
    content,
    bubbleId: content,
    sendStatus: 'sending' as const,
    metadata: { tempChatId },
  });
  it.each<[what: string, held: ChatMessage[], asked: number[], kept: string[]]>([
    ['keeps what is still being sent', [own('idbb', 'chưa đi')], [], ['cũ', 'đã tới', 'chưa đi']],
    ['completes what did arrive', [own('idaa', 'đã tới')], [], ['cũ', 'đã tới']],
    ['keeps what came meanwhile', [{ chatId: 3, content: 'mới' }], [], ['cũ', 'đã tới', 'mới']],
    ['forgets what the server has deleted', [{ chatId: 3, content: 'xoá' }], [3], ['cũ', 'đã tới']],
    ['drops its preview', [{ chatId: 'tempLastChat1', content: 'cũ' }], [], ['cũ', 'đã tới']],
  ])('%s', (_, held, asked, kept) => {
    expect(takeMessages(held, rows, asked).map(({ content }) => content)).toEqual(kept);
  });
  it('completes what did arrive, however long it is', () => {
    const long = 'xin chào '.repeat(10_000);
    const row = readMessage({ chatId: 1, content: long, metadata: { tempChatId: 'idcc' } });
    expect(takeMessages([own('idcc', long)], [row])).toMatchObject([{ chatId: 1 }]);
  });
});

it('says what was said last when a new group says two things within a second, in either order', () => {
  const time = '2026-12-24 06:16:00';
  const row = {
    groupId: 12,
    users: [],
    lastContent: 'Chào',
    lastTime: time,
    lastType: 'text',
    lastUserId: LAN,
  };
  const lastAfter = (chat: object) => {
    const { dispatch, chat: state } = phone();
    dispatch(removeGroup(12));
    const payload = { result: 'success', groups: [row], before: {} };
    dispatch({ type: 'chat/get-groups/fulfilled', payload, meta: {} });
    dispatch(appendChat({ ...inGroup('onGroupChat', { chatId: 91, ...chat }), from: { userId: LAN } }));
    return state().groups[0];
  };
  expect(lastAfter({ content: 'Tối nay nha', time })).toMatchObject({ lastContent: 'Tối nay nha' });
  const late = lastAfter({ content: 'Ê', time: '2026-12-24 06:15:50' });
  expect(late).toMatchObject({ lastContent: 'Chào', lastType: 'text' });
});

it('moves what waits in a new conversation to the one that the server has meanwhile', () => {
  const waiting = { content: 'Chào', sendStatus: 'sending' as const };
  const temp = { threadId: 'id1a', userId1: ME, userId2: LAN, isTemp: true, chats: [waiting] };
  const known = { threadId: 5, userId1: LAN, userId2: ME, chats: [] };
  expect(keepTemporary([temp], [known], undefined)).toEqual([
    { ...known, chats: [{ ...waiting, threadId: 5 }] },
  ]);
  expect(keepTemporary([temp], [], undefined)).toEqual([temp]);
  const empty = { ...temp, chats: [] };
  expect(keepTemporary([empty], [], undefined)).toEqual([]);
  expect(keepTemporary([empty], [], { threadId: 'id1a' })).toEqual([empty]);
});
