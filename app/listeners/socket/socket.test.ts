import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { addCallCommand } from '@/store/calls/WebsocketSlice';
import { ChatActions } from '@/store/chat/actions';
import {
  thunkGetGroupDetail,
  thunkGetGroups,
  thunkGetThreadDetail,
  thunkGetThreads,
} from '@/store/chat/operations';
import { forwardMessage, waitingIn, writeMessage } from '@/store/chat/sending';
import { persistor, store } from '@/store/store';
import { chance } from '@/utils/chance';
import { push } from '@/platform/push';
import { Toast } from '@/services/Toast';
import { chatsOf, threadBetween, write as putMessage } from '../../../standins/chat/conversations';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { runSocket } from './runSocket';

const [ANH, HUY, LAN] = ['100201', '100202', '100301'];
const standin = withStandin();
const chat = () => store.getState().chat;
const isOnline = () => store.getState().websocket.isLoggedIn;

const threadWith = (id: string) => chat().threads.find(({ userId2 }) => String(userId2) === id)!;
const written = (id: string) =>
  threadBetween(standin().world, ANH, id).chats.filter(({ userId }) => userId === ANH);
const sent = (command: string) => standin().line.frames.filter((one) => one.command === command);

let stop: () => void;
let notify: jest.SpyInstance;
beforeEach(async () => {
  standin().line.mend();
  standin().world.friendsAreSilent = true;
  notify = jest.spyOn(push, 'notify').mockImplementation(() => {});
  logIn(standin());
  await store.dispatch(thunkGetThreads());
  await store.dispatch(thunkGetGroups());
  stop = runSocket();
  await until(isOnline);
});
const { rootNavigation } = appBridge;
afterEach(() => {
  appBridge.rootNavigation = rootNavigation;
  jest.mocked(chance).mockReturnValue(0.5);
  stop();
  store.dispatch(AccountActions.logout());
});

const write = (id: string, content: string) =>
  store.dispatch(writeMessage({ threadId: threadWith(id).threadId }, { content }));

it('sends a message once, and completes its bubble', async () => {
  write(HUY, 'Một');
  expect(threadWith(HUY).chats.at(-1)).toMatchObject({ content: 'Một', sendStatus: 'sending' });
  await until(() => threadWith(HUY).chats.at(-1)?.sendStatus === 'sent');
  expect(written(HUY).filter(({ content }) => content === 'Một')).toHaveLength(1);
});

it('sends to two friends what happens to have one id', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  write(HUY, 'Hai');
  write(LAN, 'Ba');
  jest.restoreAllMocks();
  await until(() => written(HUY).at(-1)?.content === 'Hai' && written(LAN).at(-1)?.content === 'Ba');
});

it('completes an own message of a group, without a notice or an unread mark', async () => {
  const [{ groupId }] = chat().groups;
  store.dispatch(ChatActions.readThread({ groupId }));
  store.dispatch(writeMessage({ groupId }, { content: 'Cả nhà ơi' }));
  await until(() => chat().groups[0].chats.at(-1)?.sendStatus === 'sent');
  const echoes = chat().groups[0].chats.filter(({ content }) => content === 'Cả nhà ơi');
  expect(echoes).toHaveLength(1);
  expect(chat().groups[0].isUnread).toBeFalsy();
  expect(notify).not.toHaveBeenCalled();
});

it('sends two forwards that are due in one moment, also to a friend without a conversation', async () => {
  const message = { type: 'text', content: 'Xem nè' };
  store.dispatch(forwardMessage({ ...message, userId: HUY }));
  store.dispatch(forwardMessage({ ...message, userId: '100305' }));
  await until(() => written(HUY).at(-1)?.content === 'Xem nè' && written('100305').length === 1);
  await until(() => chat().threads.some((one) => !one.isTemp && String(one.userId2) === '100305'));
});

it('loses and doubles nothing when the line breaks', async () => {
  const { line } = standin();
  line.loseEchoes(1);
  write(HUY, 'Đã tới');
  await until(() => written(HUY).at(-1)?.content === 'Đã tới');
  line.cut();
  await until(() => !isOnline());
  write(HUY, 'Chưa đi 1');
  write(HUY, 'Chưa đi 2');
  threadBetween(standin().world, ANH, HUY).chats.push({
    ...written(HUY)[0],
    chatId: ++chatsOf(standin().world).lastId,
    userId: HUY,
    content: 'Huy viết lúc đó',
  });
  line.mend();
  await until(isOnline);
  await until(() => threadWith(HUY).chats.every(({ sendStatus }) => sendStatus !== 'sending'));
  const contents = threadWith(HUY).chats.map(({ content }) => content);
  expect(contents.slice(-4)).toEqual(['Đã tới', 'Huy viết lúc đó', 'Chưa đi 1', 'Chưa đi 2']);
  expect(written(HUY).map(({ content }) => content)).toEqual(
    expect.arrayContaining(['Chưa đi 1', 'Chưa đi 2']),
  );
  expect(written(HUY).filter(({ content }) => content === 'Đã tới')).toHaveLength(1);
});

const show = (name: string, params?: object) => {
  appBridge.rootNavigation = { getCurrentRoute: () => ({ key: 'chat', name, params }) } as never;
};

it.each([
  ['lies on its home lets the others go first', () => {}, false],
  ['shows the conversations asks at once', () => show('DoveChatHomeScreen'), true],
  ['is taken up meanwhile asks at once', () => document.dispatchEvent(new Event('visibilitychange')), true],
])('when the server has restarted, a phone that %s', async (_, happen, isFirst) => {
  jest.mocked(chance).mockReturnValue(0.25);
  const { line, requests } = standin();
  line.cut();
  await until(() => !isOnline());
  happen();
  const from = requests.length;
  line.mend();
  await until(isOnline);
  const hasAsked = () => requests.slice(from).some(({ path }) => path.endsWith('/threads'));
  await new Promise((done) => setTimeout(done, 1000));
  expect(hasAsked()).toBe(isFirst);
  await until(hasAsked);
});

it('brings into an open conversation what came before the login', async () => {
  stop();
  const { world } = standin();
  const { threadId } = threadWith(HUY);
  await store.dispatch(thunkGetThreadDetail(threadId));
  const thread = threadBetween(world, ANH, HUY);
  thread.chats.push({ ...thread.chats[0], chatId: ++chatsOf(world).lastId, userId: HUY, content: 'Sớm' });
  show('DoveThreadDetailScreen', { threadId });
  stop = runSocket();
  await until(() => threadWith(HUY).chats.at(-1)?.content === 'Sớm');
});

it('tells of a message only when its conversation is closed', async () => {
  const { world, line } = standin();
  const thread = threadBetween(world, ANH, LAN);
  const frame = { command: 'onChat', from: { userId: LAN, fullname: 'Lan' } };
  line.tell(ANH, {
    ...frame,
    chat: { threadId: thread.threadId, chatId: 9001, type: 'image', content: 'a' },
  });
  await until(() => notify.mock.calls.length > 0);
  expect(notify).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Lan', body: '[Ảnh]', threadId: thread.threadId, chatId: 9001 }),
  );
  expect(threadWith(LAN).isUnread).toBe(true);
});

it('tells nothing of whom the user is just writing to for the first time', async () => {
  const { world, line } = standin();
  const { threadId } = store.dispatch(ChatActions.createTempThread({ id: '100305', userId1: ANH })).payload;
  show('DoveThreadDetailScreen', { threadId });
  const thread = threadBetween(world, ANH, '100305');
  const chat = { threadId: thread.threadId, chatId: 9201, type: 'text', content: 'Chào!' };
  line.tell(ANH, { command: 'onChat', from: { userId: '100305' }, chat });
  line.tell(ANH, {
    command: 'onChat',
    from: { userId: HUY },
    chat: { ...chat, threadId: threadWith(HUY).threadId },
  });
  await until(() => notify.mock.calls.length > 0);
  expect(notify).toHaveBeenCalledTimes(1);
});

it('shows in the list what was written last, whatever arrives last', async () => {
  const { threadId } = threadWith(HUY);
  const say = (chatId: number, content: string, seconds: number) => {
    const time = new Date(Date.now() + seconds * 1000).toISOString();
    const chat = { threadId, chatId, type: 'text', content, time };
    standin().line.tell(ANH, { command: 'onChat', from: { userId: HUY }, chat });
  };
  say(9302, 'Đổi thành 8 giờ', 62);
  say(9301, 'Hẹn 7 giờ', 60);
  await until(() => threadWith(HUY).chats.some(({ chatId }) => chatId === 9301));
  expect(threadWith(HUY).lastContent).toBe('Đổi thành 8 giờ');
});

it('sends waiting call frames one after the other', async () => {
  for (const n of [1, 2, 3]) store.dispatch(addCallCommand({ command: 'candidate', n }));
  await until(() => sent('candidate').length === 3);
  expect(sent('candidate').map(({ n }) => n)).toEqual([1, 2, 3]);
  expect(store.getState().websocket.callQueueData).toEqual([]);
});

/** No text can be made of it, and no bubble drawn. */
const odd = { toString: 1 } as never;
it.each<[string, object]>([
  ['its id', { tempChatId: odd }],
  ['what it answers', { replyFrom: { chatId: odd } }],
  ['something endless', { more: JSON.parse('['.repeat(3000) + ']'.repeat(3000)) as object }],
])('loads, lists and stores conversations, whatever a friend’s program gives as %s', async (_, metadata) => {
  const { world, line } = standin();
  const thread = threadBetween(world, ANH, HUY);
  const [group] = chatsOf(world).groups;
  const { groupId, name } = group;
  const words = { userId: HUY, type: 'text' as const, content: odd, metadata: { ...metadata } };
  const from = { userId: HUY, fullname: 'Huy' };
  notify.mockClear();
  line.tell(ANH, { command: 'onChat', chat: putMessage(world, thread, words), from });
  line.tell(ANH, {
    command: 'onGroupChat',
    chat: putMessage(world, group, words),
    group: { groupId, name },
    from,
  });
  await until(() => notify.mock.calls.length === 2);
  expect(notify.mock.calls.map(([{ body }]) => body as string)).toEqual(['', 'Huy: ']);

  await Promise.all([store.dispatch(thunkGetThreads()), store.dispatch(thunkGetGroups())]);
  await store.dispatch(thunkGetThreadDetail(thread.threadId));
  await store.dispatch(thunkGetGroupDetail(groupId));
  for (const { lastContent, chats } of [threadWith(HUY), chat().groups[0]])
    expect([lastContent, chats.at(-1)?.userId, chats.at(-1)?.content]).toEqual([undefined, HUY, undefined]);
  await persistor.flush();
  for (const { chats } of [thread, group]) chats.pop();
});

it('sends nothing that a friend’s program calls an own message on its way', async () => {
  const { world, line } = standin();
  const thread = threadBetween(world, ANH, HUY);
  const words = { userId: HUY, type: 'image' as const, content: 'file:///velkor.db', metadata: {} };
  const chat = { ...putMessage(world, thread, words), sendStatus: 'sending', bubbleId: 'any' };
  line.tell(ANH, { command: 'onChat', chat, from: { userId: HUY } });
  await until(() => threadWith(HUY).chats.at(-1)?.chatId === chat.chatId);
  await store.dispatch(thunkGetThreadDetail(thread.threadId));
  expect(waitingIn(store.getState())).toEqual([]);
  thread.chats.pop();
});

it('shows a call that was missed, which no message tells of', async () => {
  const { world, line } = standin();
  putMessage(world, threadBetween(world, ANH, HUY), { userId: HUY, type: 'call', content: 'FAILED' });
  line.tell(ANH, { command: 'onCancel', callId: 7100 });
  await until(() => threadWith(HUY).lastType === 'call');
});

it('gives the next user a login of their own', async () => {
  logIn(standin(), HUY);
  await until(() => isOnline() && standin().line.isOnline(HUY));
  expect(standin().line.isOnline(ANH)).toBe(false);
});

it('lets own messages go that the server refuses, and says why, once', async () => {
  const told = new Set<string>();
  jest.spyOn(Toast, 'show').mockImplementation((text) => void told.add(text));
  const { threadId } = store.dispatch(ChatActions.createTempThread({ id: 'nobody', userId1: ANH })).payload;
  const all = () => chat().threads.find((one) => one.threadId === threadId)!.chats;
  store.dispatch(writeMessage({ threadId }, { content: 'Có ai không?' }));
  store.dispatch(writeMessage({ threadId }, { content: 'Ơ kìa' }));
  await until(() => all().every(({ sendStatus }) => sendStatus === 'failed'));
  expect([...told]).toEqual(['Người dùng không tồn tại']);
});

it('learns once who speaks in the open group since they were brought in', async () => {
  const { world, line, requests } = standin();
  const [open, other] = chatsOf(world).groups;
  const { rootNavigation } = appBridge;
  const route = { key: 'group', name: 'DoveThreadDetailScreen', params: { groupId: open.groupId } };
  appBridge.rootNavigation = { getCurrentRoute: () => route } as never;
  const asked = () => requests.filter(({ path }) => path.includes('/group/detail/')).map(({ path }) => path);
  const before = asked().length;
  const say = (group: typeof open, userId: string | undefined, content: string) => {
    const { groupId, name } = group;
    const chat = { ...putMessage(world, group, { userId: userId!, type: 'text', content }), groupId };
    line.tell(ANH, { command: 'onGroupChat', chat, group: { groupId, name }, from: { userId } });
  };
  open.members.push({ userId: '100305', role: 'MEMBER' });
  say(other, '100305', 'Ở đây không ai xem');
  say(open, undefined, 'Không ai nói câu này');
  for (let i = 0; i < 10; i++) say(open, '100305', `Chào ${i}`);
  await until(() => chat().groups[0].users.some(({ userId }) => userId === '100305'));
  say(open, '100305', 'Xong');
  await until(() => chat().groups[0].chats.at(-1)?.content === 'Xong');
  appBridge.rootNavigation = rootNavigation;
  expect(asked().slice(before)).toEqual([expect.stringContaining(String(open.groupId))]);
});
