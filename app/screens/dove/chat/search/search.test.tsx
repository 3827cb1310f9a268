import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { FriendRecord } from '@/store/chat/records';
import { thunkAddFriend, thunkGetFriends } from '@/store/chat/operations';
import { store } from '@/store/store';
import { logIn } from '../../../../../tests/logIn';
import { withStandin } from '../../../../../tests/withStandin';
import { findFriends, toConversations, type FoundMessage } from './findFriends';
import { useFoundMessages } from './useFoundMessages';
import { useStrangers } from './useStrangers';

const standin = withStandin();
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const search = <Found,>(use: (text: string) => Found) =>
  renderHook(({ text }) => use(text), { wrapper, initialProps: { text: '' } });

beforeEach(async () => {
  logIn(standin());
  await store.dispatch(thunkGetFriends());
});
afterEach(() => standin().clearOrders());

it.each([
  ['viet', [2]],
  ['ĐỨC', [2]],
  ['lanle', [1]],
  ['+84795111204', [1]],
  ['0795.111-204', [1]],
  ['...', []],
  ['07952', [2]],
  ['0', [1, 2]],
  ['84', [1, 2]],
  ['  ', []],
])('finds friends by "%s"', (text, ids) => {
  const friends = [
    { name: 'Lan', phone: '0795111204', basicProfile: { id: 1, username: 'lanle.hn' } },
    { name: 'Bạn Việt', phone: '0795222318', basicProfile: { id: 2, fullname: 'Phạm Đức Việt' } },
    { name: 'Việt once more', phone: '0795222318', basicProfile: { id: 2 } },
  ] as FriendRecord[];
  expect(findFriends(friends, text).map(({ basicProfile }) => basicProfile?.id)).toEqual(ids);
});

it('puts what was found under its conversations, those of two people first', () => {
  const hit = (chatId: number, more: object) => ({ chatId, ...more }) as FoundMessage;
  const { threads, groups } = toConversations([
    hit(1, { threadId: 5, thread: { threadId: 5, chats: ['old'] } }),
    hit(2, { groupId: 7, group: { groupId: 7 } }),
    hit(3, { threadId: '5', thread: { threadId: '5' } }),
    hit(4, {}),
  ]);
  expect(threads.map(({ chats }) => chats.map(({ chatId }) => chatId))).toEqual([[1, 3]]);
  expect(groups.map(({ chats }) => chats.map(({ chatId }) => chatId))).toEqual([[2]]);
});

it('offers a stranger for the very text that found them, and no longer once they are asked', async () => {
  const view = search(useStrangers);
  const names = () => view.result.current.map(({ basicProfile }) => basicProfile?.fullname);
  view.rerender({ text: '0795 123.190' });
  await waitFor(() => expect(names()).toEqual(['Lý Gia Hân']));

  standin().order('/friend/search', { status: 500 });
  view.rerender({ text: '0795234201' });
  expect(names()).toEqual([]);
  await act(() => new Promise((done) => setTimeout(done, 400)));
  expect(names()).toEqual([]);

  for (const known of ['0795111204', '0912345678', 'ab']) {
    view.rerender({ text: known });
    await act(() => new Promise((done) => setTimeout(done, 350)));
    expect(names()).toEqual([]);
  }

  view.rerender({ text: 'giahan' });
  await waitFor(() => expect(names()).toEqual(['Lý Gia Hân']));
  const profile = view.result.current[0].basicProfile!;
  await act(async () => {
    await store.dispatch(thunkAddFriend({ profile, userId: 100201 }));
  });
  expect(names()).toEqual([]);
});

it('finds messages of friends and groups; an older search and a cleared field change nothing', async () => {
  const view = search(useFoundMessages);
  const asked = () => standin().requests.filter(({ path }) => path.endsWith('/chat/search')).length;
  view.rerender({ text: 'tra sua' });
  view.rerender({ text: '' });
  await act(() => new Promise((done) => setTimeout(done, 900)));
  expect(asked()).toBe(0);

  standin().order('/group/search', { status: 500 });
  view.rerender({ text: 'tra sua' });
  await waitFor(() => expect(view.result.current.state).toBe('still'));
  expect(view.result.current.messages).toMatchObject([{ content: 'Tối nay đi trà sữa không?', thread: {} }]);

  standin().order('/chat/search', { status: 500 });
  standin().order('/group/search', { status: 500 });
  view.rerender({ text: 'quan' });
  await waitFor(() => expect(view.result.current).toMatchObject({ state: 'failed', messages: [] }));
  act(() => view.result.current.again());
  await waitFor(() => expect(view.result.current.messages.length).toBeGreaterThan(1));
});
