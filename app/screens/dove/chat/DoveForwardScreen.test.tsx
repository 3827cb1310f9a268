import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AccountActions } from '@/store/account/AccountSlice';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { thunkGetGroups, thunkGetThreads } from '@/store/chat/operations';
import { store } from '@/store/store';
import { logIn } from '../../../../tests/logIn';
import { withStandin } from '../../../../tests/withStandin';
import DoveForwardScreen from './DoveForwardScreen';

const standin = withStandin();
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

function show() {
  const route = {
    key: 'a',
    name: 'DoveForwardScreen',
    params: { chat: { type: 'text', content: 'Xem nè', chatId: 50 } },
  };
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <ThemeContextProvider>
          <DoveForwardScreen navigation={undefined as never} route={route as never} />
        </ThemeContextProvider>
      </SafeAreaProvider>
    </Provider>,
  );
}

it('misses the others where only one conversation is known yet, and asks for them again', async () => {
  logIn(standin());
  await store.dispatch(thunkGetThreads());
  standin().order('/group/my', { body: { result: 'failed' } });
  show();
  fireEvent.click(await screen.findByRole('button', { name: 'Thử lại' }));
  await screen.findByRole('button', { name: 'Gửi: Group: Hội trà sữa thứ Sáu' });
  expect(screen.queryByRole('button', { name: 'Thử lại' })).toBeNull();
  cleanup();
  store.dispatch(AccountActions.logout());
});

it('remembers through a search what has left, and sends nothing that was taken back', async () => {
  logIn(standin());
  await store.dispatch(thunkGetThreads());
  await store.dispatch(thunkGetGroups());
  jest.useFakeTimers();
  show();
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  const search = async (value: string) => {
    fireEvent.change(screen.getByPlaceholderText('Tìm kiếm bạn bè'), { target: { value } });
    await wait(300);
  };

  press('Gửi: Lê Thu Lan');
  press('Gửi: Trần Gia Huy');
  await search('Huy');
  expect(screen.queryByRole('button', { name: /Lê Thu Lan/ })).toBeNull();
  press('Hoàn tác: Trần Gia Huy');
  await wait(2000);
  await search('');
  screen.getByRole('button', { name: 'Đã gửi: Lê Thu Lan' });
  screen.getByRole('button', { name: 'Gửi: Trần Gia Huy' });
  const passedOn = store
    .getState()
    .chat.threads.filter(({ chats }) => chats.some((one) => one.content === 'Xem nè'));
  expect(passedOn.map(({ userId2 }) => String(userId2))).toEqual(['100301']);

  const sent = passedOn[0].chats.find((one) => one.content === 'Xem nè');
  expect(sent?.forwardFrom).not.toHaveProperty('chatId', 50);

  // Logged out by another phone: nobody passes anything on for the next one.
  press('Gửi: Trần Gia Huy');
  act(() => void store.dispatch(AccountActions.logout()));
  await wait(2000);
  expect(store.getState().chat.threads).toEqual([]);
  jest.useRealTimers();
});
