import { act, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { rootNavigation } from '@/navigation/rootNavigation';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { ChatActions } from '@/store/chat/actions';
import { thunkGetThreads } from '@/store/chat/operations';
import { store } from '@/store/store';
import { logIn } from '../../../../../tests/logIn';
import { withStandin } from '../../../../../tests/withStandin';
import DoveThreadDetailScreen from './DoveThreadDetailScreen';

const mockDrawn: string[] = [];
jest.mock('@/shared/components/chat/MessageContent', () => ({
  ...jest.requireActual<object>('@/shared/components/chat/MessageContent'),
  __esModule: true,
  default({ chat }: { chat: { content: string } }) {
    mockDrawn.push(chat.content);
    return chat.content;
  },
}));
function mockNoted(path: string, name: string) {
  const { default: Drawn } = jest.requireActual<{ default: ComponentType }>(path);
  const Noted = (props: object) => {
    mockDrawn.push(name);
    return <Drawn {...props} />;
  };
  return { ...jest.requireActual<object>(path), __esModule: true, default: Noted };
}
jest.mock('@/shared/components/chat/DoveChatHeader', () =>
  mockNoted('@/shared/components/chat/DoveChatHeader', 'the header'),
);
jest.mock('@/shared/components/chat/Composer', () =>
  mockNoted('@/shared/components/chat/Composer', 'the field'),
);
const mockNavigation = { addListener: () => () => {}, isFocused: () => true, setParams: () => {} };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useNavigation: () => mockNavigation,
}));

const standin = withStandin();
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

const open = (threadId: string | number) => {
  const route = { key: 'a', name: 'DoveThreadDetailScreen', params: { threadId } };
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <ThemeContextProvider>
          <DoveThreadDetailScreen navigation={mockNavigation as never} route={route as never} />
        </ThemeContextProvider>
      </SafeAreaProvider>
    </Provider>,
  );
};

it('offers a pet to adopt only once it is known that the two have none', async () => {
  logIn(standin());
  jest.spyOn(rootNavigation, 'getCurrentRoute').mockReturnValue(undefined);
  await store.dispatch(thunkGetThreads());
  const withHuy = store
    .getState()
    .chat.threads.find(({ userId1, userId2 }) => [userId1, userId2].map(String).includes('100202'))!;
  standin().order(({ path }) => path.includes('/partner/'), { drop: true });
  const answer = standin().hold(({ path }) => path.includes('/partner/'));
  open(withHuy.threadId);
  await act(() => new Promise((done) => setTimeout(done, 300)));
  expect(screen.queryByText('Nhận nuôi pet')).toBeNull();
  answer();
  await screen.findByText('Nuôi pet');
  expect(screen.queryByText('Nhận nuôi pet')).toBeNull();
});

it('draws a new message and leaves all others, the header and the field alone', async () => {
  logIn(standin());
  jest.spyOn(rootNavigation, 'getCurrentRoute').mockReturnValue(undefined);
  await store.dispatch(thunkGetThreads());
  const { threadId, userId1, userId2 } = store.getState().chat.threads[0];
  const { userId: me } = store.getState().account.userInfo;
  const friend = String(userId1) === String(me) ? userId2 : userId1;
  open(threadId);
  const rest = () => act(() => new Promise((done) => setTimeout(done, 700)));
  await rest();
  expect(mockDrawn.length).toBeGreaterThan(5);
  expect(mockDrawn).toEqual(expect.arrayContaining(['the header', 'the field']));
  mockDrawn.length = 0;
  act(
    () =>
      void store.dispatch(
        ChatActions.appendChat({
          command: 'onChat',
          myUserId: me,
          from: { userId: friend },
          chat: { threadId, chatId: 99_999, type: 'text', content: 'Mới tới' },
        }),
      ),
  );
  await rest();
  screen.getByText('Mới tới');
  // The one before it may join it.
  expect(new Set(mockDrawn).size).toBeLessThanOrEqual(2);
});
