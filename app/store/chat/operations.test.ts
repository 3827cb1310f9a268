import dayjs from 'dayjs';
import { GlobalSettings } from '@/constants/GlobalSettings';
import * as ResponseHandlers from '@/services/http/ResponseHandlers';
import { AccountActions } from '@/store/account/AccountSlice';
import { vietnamTime } from '@/utils/vietnamTime';
import { orderFriends } from '../../../standins/chat/friendOrders';
import { makeFriendship } from '../../../standins/chat/friends';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { store } from '../store';
import { ChatActions } from './actions';
import * as operations from './operations';
import { relationOf } from './relations';

const standin = withStandin();
const chat = () => store.getState().chat;

beforeEach(async () => {
  standin().clearOrders();
  logIn(standin());
  await store.dispatch(operations.thunkGetThreads());
  await store.dispatch(operations.thunkGetFriends());
});
afterEach(() => void store.dispatch(AccountActions.logout()));

const threadsOf = (...threads: object[]) => ({ body: { result: 'success', threads } });

it('begins with what was last written, and reads a conversation whole', async () => {
  const [first, second] = chat().threads;
  // The user has said the last word in the first one.
  expect([first.isUnread, second.isUnread]).toEqual([false, true]);
  expect(first.chats).toMatchObject([{ chatId: `tempLastChat${first.threadId}` }]);
  await store.dispatch(operations.thunkGetThreadDetail(first.threadId));
  expect(chat().threads[0].chats.length).toBeGreaterThan(4);
  expect(chat().threads[0].imageArr).toHaveLength(1);

  await store.dispatch(operations.thunkGetGroups());
  await store.dispatch(operations.thunkGetGroupDetail(chat().groups[0].groupId));
  expect(chat().groups[0]).toMatchObject({ name: 'Hội trà sữa thứ Sáu', chats: { length: 3 } });
});

it('hides nothing that was said while a list was on its way, and marks it once', async () => {
  const list = (time: dayjs.Dayjs, lastContent: string) =>
    threadsOf({ threadId: 1, userId1: 1, userId2: 2, lastTime: vietnamTime(time), lastContent });
  const load = (order: object) => {
    standin().order('/chat/threads', order);
    return store.dispatch(operations.thunkGetThreads());
  };
  const now = dayjs();
  await load(list(now.subtract(1, 'hour'), 'cũ'));
  const late = load({ ...list(now.subtract(1, 'hour'), 'cũ'), delay: 100 });
  const chatted = { chatId: 99, threadId: 1, type: 'text', content: 'mới' };
  store.dispatch(
    ChatActions.appendChat({ command: 'onChat', myUserId: 1, from: { userId: 2 }, chat: chatted }),
  );
  await late;
  expect(chat().threads[0]).toMatchObject({ lastContent: 'mới', isUnread: true });
  store.dispatch(ChatActions.readThread({ threadId: 1 }));
  await load(list(now, 'mới'));
  expect(chat().threads[0].isUnread).toBe(false);
});

it('takes new messages also when a quoted friend has changed meanwhile', async () => {
  const load = (name: string, ...more: object[]) => {
    const quoted = { chatId: 1, type: 'text', content: 'Đá bóng nha', basicProfile: { nickname: name } };
    const reply = { chatId: 2, type: 'text', content: 'Ok', metadata: { replyFrom: { chatId: 1 } } };
    const chats = [quoted, reply, ...more];
    standin().order('/chat/thread/1', { body: { result: 'success', thread: { threadId: 1 }, chats } });
    return store.dispatch(operations.thunkGetThreadDetail(1));
  };
  await load('Huy');
  await load('Huy Bóng Đá', { chatId: 3, type: 'text', content: 'Sân bị mưa rồi, huỷ nha' });
  const { chats } = chat().threads.find(({ threadId }) => threadId === 1)!;
  expect(chats.map(({ content }) => content)).toEqual(['Đá bóng nha', 'Ok', 'Sân bị mưa rồi, huỷ nha']);
  expect(chats[1].replyFrom).toMatchObject({ basicProfile: { nickname: 'Huy Bóng Đá' } });
});

it.each([
  ['millions of letters', 'xin chào '.repeat(500_000), 100_000],
  ['thousands of accents on one letter', `a${'\u0301'.repeat(20_000)}`, 2000],
  ['thousands of dots, with blanks that nobody sees', '.\u2060'.repeat(20_000), 2000],
])(
  'lets no more of a message in than people write: %s held up whatever showed them',
  async (_, content, most) => {
    const thread = { threadId: 1, lastTime: '2026-12-22 10:00:00', lastType: 'text', lastContent: content };
    standin().order('/chat/threads', { body: { result: 'success', threads: [thread] } });
    await store.dispatch(operations.thunkGetThreads());
    const chats = [{ chatId: 1, type: 'text', content, metadata: { replyFrom: { content } } }];
    standin().order('/chat/thread/1', { body: { result: 'success', thread, chats } });
    await store.dispatch(operations.thunkGetThreadDetail(1));
    const [held] = chat().threads;
    const { content: own, metadata } = held.chats[0];
    const { replyFrom } = metadata as { replyFrom: { content: string } };
    for (const text of [held.lastContent!, own!, replyFrom.content]) {
      expect(text.length).toBeLessThan(most);
      expect(content.startsWith(text)).toBe(true);
    }
  },
);

it('leaves of a group what its detail does not tell', async () => {
  await store.dispatch(operations.thunkGetGroups());
  const { groupId } = chat().groups[0];
  await store.dispatch(operations.thunkGetGroupDetail(groupId));
  const { chats, users } = chat().groups[0];
  standin().order(`/group/detail/${groupId}`, {
    body: { result: 'success', group: { groupId, name: 'Mới', users: null } },
  });
  await store.dispatch(operations.thunkGetGroupDetail(groupId));
  expect(chat().groups[0]).toMatchObject({ name: 'Mới', chats, users });
});

it('pages through the talk with the older assistant, also when the page is numbered in text', async () => {
  const page = (number: string, prompt: string) => {
    const exchange = { prompt, response: 'Dạ', time: '2026-01-01 08:00:00' };
    standin().order('/v1/gpt', { body: { result: 'success', page: number, chats: [exchange] } });
    return store.dispatch(operations.thunkGetChatGPTHistory({ page: Number(number) }));
  };
  await page('0', 'a');
  await page('1', 'b');
  expect(chat().chatgpt.page + 1).toBe(2);
});

it('keeps messages and marks through a new list; only what is clearly newer is unread', async () => {
  const now = dayjs();
  const at = (seconds: number) => vietnamTime(now.add(seconds, 'second'));
  const list = (...times: number[]) =>
    threadsOf(...times.map((seconds, i) => ({ threadId: i + 1, lastTime: at(seconds), lastContent: 'a' })));
  const load = async (order: object) => {
    standin().order('/chat/threads', order);
    await store.dispatch(operations.thunkGetThreads());
    return chat().threads.map(({ isUnread }) => Boolean(isUnread));
  };
  expect(await load(list(0, 0))).toEqual([true, true]);
  for (const threadId of [1, 2]) store.dispatch(ChatActions.readThread({ threadId }));
  store.dispatch(ChatActions.createTempThread({ id: 9, userId1: 1 }));
  const held = chat().threads[0].chats;
  expect(await load(list(9, 10))).toEqual([false, true]);
  expect(chat().threads[0].chats).toEqual(held);
  expect(chat().threads[0].user2).toEqual({ fullname: 'Người dùng không tồn tại' });

  expect(await load({ status: 500 })).toEqual([false, true]);
  expect(await load(threadsOf({ threadId: 1 }, { lastTime: at(0) }))).toEqual([false]);
});

it('marks a missed call as unread, not one that was taken', async () => {
  const [lastTime, lastType] = [vietnamTime(dayjs()), 'call'];
  const calls = threadsOf(
    { threadId: 101, lastContent: 'FAILED', lastTime, lastType },
    { threadId: 102, lastContent: '', lastTime, lastType },
  );
  standin().order('/chat/threads', calls);
  await store.dispatch(operations.thunkGetThreads());
  expect(chat().threads.map(({ isUnread }) => isUnread)).toEqual([true, false]);
});

it('keeps a conversation that begins while an older list is on its way', async () => {
  const { threadId } = store.dispatch(ChatActions.createTempThread({ id: 9, userId1: 1 })).payload;
  standin().order('/chat/threads', threadsOf());
  const loading = store.dispatch(operations.thunkGetThreads());
  const chat1 = { threadId: 77, chatId: 100, content: 'Chào', metadata: { tempThreadId: String(threadId) } };
  store.dispatch(ChatActions.appendChat({ command: 'chat', myUserId: 1, chat: chat1 }));
  await loading;
  expect(chat().threads).toMatchObject([{ threadId: 77, chats: [{ content: 'Chào' }] }]);
});

it('gives a request back that could not be accepted, and says why', async () => {
  const tell = jest.spyOn(ResponseHandlers, 'showError').mockReturnValue();
  const [request] = chat().friendRequests;
  standin().order('/friend/accept', { body: { result: 'failed', reason: 'Danh sách bạn bè đã đầy' } });
  await store.dispatch(operations.thunkAcceptFriend(request.userId));
  expect(tell.mock.calls).toEqual([[expect.objectContaining({ text: 'Danh sách bạn bè đã đầy' })]]);
  await until(() => chat().friendRequests.some(({ userId }) => userId === request.userId));
  tell.mockRestore();
});

it('shows friends and strangers at once as they will be', async () => {
  const [request, second] = chat().friendRequests;
  const count = chat().friends.length;
  const accepting = store.dispatch(operations.thunkAcceptFriend(request.userId));
  expect(chat().friends).toHaveLength(count + 1);
  expect(chat().friendRequests).toEqual([second]);
  await accepting;
  await until(
    () => typeof chat().friends.find(({ userId }) => userId === request.userId)?.friendId === 'number',
  );

  void store.dispatch(operations.thunkRejectFriend({ userId: second.userId }));
  expect(chat().friendRequests).toEqual([]);
  const known = chat().friends.find(({ name }) => name === 'Lê Thu Lan')!;
  const parting = store.dispatch(operations.thunkUnfriend({ friendId: known.friendId }));
  expect(chat().friends).not.toContain(known);
  await parting;

  const profile = { id: known.userId, phone: known.phone, fullname: 'Lê Thu Lan' };
  const asking = store.dispatch(
    operations.thunkAddFriend({ profile, userId: known.userId, message: 'Chào Lan' }),
  );
  expect(relationOf(chat(), { id: '100201' }, profile)).toBe('waiting_accept_invite_friend');
  await asking;
  const asked = standin().requests.findLast(({ path }) => path.endsWith('/friend/add'));
  expect(asked?.body).toMatchObject({ phone: known.phone, message: 'Chào Lan' });
  expect(chat().friends.find(({ userId }) => userId === known.userId)).toMatchObject({ confirmed: 0 });
});

it('reads of a friendship that both have asked for, also when the first list after it is lost', async () => {
  const { world } = standin();
  const profile = { id: '100202', phone: '0987654321' };
  orderFriends(world, 'estrange');
  await store.dispatch(operations.thunkGetFriends());
  makeFriendship(world, profile.id, '100201', 0);
  standin().order('/friend/my', { status: 500 });
  await store.dispatch(operations.thunkAddFriend({ profile, userId: profile.id }));
  const relation = () => relationOf(chat(), { id: '100201' }, profile);
  expect(relation()).toBe('waiting_accept_invite_friend');
  await until(() => relation() === 'friend');
});

it('shows an invitation as sent while it is on its way, whatever a list says meanwhile', async () => {
  const profile = { id: '100202', phone: '0987654321' };
  orderFriends(standin().world, 'estrange');
  await store.dispatch(operations.thunkGetFriends());
  standin().order('/friend/add', { delay: 300 });
  const asking = store.dispatch(operations.thunkAddFriend({ profile, userId: profile.id }));
  await store.dispatch(operations.thunkGetFriends());
  expect(relationOf(chat(), { id: '100201' }, profile)).toBe('waiting_accept_invite_friend');
  await asking;
});

it('deletes a conversation at once, and no older list brings it back', async () => {
  const [{ threadId }] = chat().threads;
  standin().order('/chat/threads', { ...threadsOf(...chat().threads), delay: 300 });
  const older = store.dispatch(operations.thunkGetThreads());
  const deleting = store.dispatch(operations.thunkDeleteThread(threadId));
  expect(chat().threads.map((one) => one.threadId)).not.toContain(threadId);
  await deleting;
  await older;
  expect(chat().threads).not.toEqual([]);
  expect(chat().threads.map((one) => one.threadId)).not.toContain(threadId);
});

it('tells who asked for the calls, and leaves the kept reply as it was', async () => {
  const { payload } = await store.dispatch(operations.thunkGetMyCalls());
  expect(payload).toMatchObject({ myUserId: GlobalSettings.UserId, calls: { length: 2 } });
  expect(chat().calls).toHaveLength(2);
});

it('pages the talk with the assistant: each page once, a failed one not at all', async () => {
  const page = (number: number, ...prompts: string[]) =>
    standin().order('/v1/gpt', {
      body: {
        result: 'success',
        page: number,
        chats: prompts.map((prompt) => ({
          prompt,
          response: `(${prompt}) Đây là (${prompt}) `,
          time: '2026-12-20T10:00:00',
        })),
      },
    });
  const load = async (number: number) => {
    await store.dispatch(operations.thunkGetChatGPTHistory({ page: number, limit: 50 + Math.random() }));
    return chat().chatgpt.chats.map(({ content }) => content);
  };
  page(0, 'a');
  expect(await load(0)).toEqual(['a', 'Đây là (a) ']);
  page(1, 'b');
  expect(await load(1)).toHaveLength(4);
  page(1, 'b');
  expect(await load(1)).toHaveLength(4);
  standin().order('/v1/gpt', { status: 500 });
  expect(await load(2)).toHaveLength(4);
  expect(chat().chatgpt).toMatchObject({ page: 1, state: 'idle' });
  page(0, 'a', 'c');
  expect(await load(0)).toHaveLength(4);
  expect(chat().chatgpt.page).toBe(0);
});
