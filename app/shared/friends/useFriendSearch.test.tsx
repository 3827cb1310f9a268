import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { useFriendSearch } from './useFriendSearch';

const standin = withStandin();
afterEach(() => standin().clearOrders());

function open(keepsAsking = false) {
  logIn(standin());
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const view = renderHook(() => useFriendSearch(keepsAsking), { wrapper });
  return {
    type: (text: string) => act(() => view.result.current.change(text)),
    again: () => act(() => view.result.current.again()),
    shows: () =>
      `${view.result.current.users.map(({ fullname }) => fullname).join()} ${view.result.current.state}`,
    relations: () => view.result.current.users.map((user) => view.result.current.relationOf(user).relation),
  };
}

const wait = (ms: number) => act(() => new Promise((done) => setTimeout(done, ms)));

it('finds a number without its prefix, and keeps what was found while the text is none', async () => {
  const search = open();
  search.type('0795777863');
  await waitFor(() => expect(search.shows()).toBe('Ngô Quang Hải still'));
  await waitFor(() => expect(search.relations()).toEqual(['accept_invite_friend']));
  const asked = standin().requests.filter(({ path }) => path.endsWith('/friend/search'));
  expect(asked.map(({ query }) => query.get('phone'))).toEqual(['795777863']);
  search.type('07957778631');
  expect(search.shows()).toBe('Ngô Quang Hải still');
});

it('lets no older search answer, not even a cleared field', async () => {
  const search = open();
  standin().order('/friend/search', { delay: 700 });
  search.type('0795111204');
  await wait(300);
  search.type('0795222318');
  await waitFor(() => expect(search.shows()).toBe('Phạm Đức Việt still'));
  await wait(700);
  expect(search.shows()).toBe('Phạm Đức Việt still');
  search.type('0795333427');
  search.type('');
  await wait(500);
  expect(search.shows()).toBe(' still');
});

it('says when nobody could be asked, and asks again', async () => {
  const search = open();
  standin().order('/friend/search', { status: 500 });
  search.type('0795444536');
  await waitFor(() => expect(search.shows()).toBe(' failed'));
  search.again();
  await waitFor(() => expect(search.shows()).toBe('Vũ Khánh Linh still'));
});

it('keeps no failure under an emptied field, even where a search under way goes on', async () => {
  const search = open(true);
  standin().order('/friend/search', { status: 500 });
  search.type('0795444536');
  await waitFor(() => expect(search.shows()).toBe(' failed'));
  search.type('');
  expect(search.shows()).toBe(' still');
});
