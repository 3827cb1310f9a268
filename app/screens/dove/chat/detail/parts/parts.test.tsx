import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { giphyDialog } from '@/platform/giphy';
import { appBridge } from '@/services/appBridge';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { ChatActions } from '@/store/chat/actions';
import { thunkGetFriends, thunkGetThreads } from '@/store/chat/operations';
import { isSentRequest } from '@/store/chat/relations';
import { store } from '@/store/store';
import { orderFriends } from '../../../../../../standins/chat/friendOrders';
import { logIn } from '../../../../../../tests/logIn';
import { withStandin } from '../../../../../../tests/withStandin';
import { useConversation } from '../useConversation';
import { useRelation } from '../useRelation';
import FriendBanner from './FriendBanner';
import Writer from './Writer';

const standin = withStandin();
beforeEach(async () => {
  appBridge.rootNavigation = { getCurrentRoute: () => undefined } as never;
  logIn(standin());
  await store.dispatch(thunkGetThreads());
  await store.dispatch(thunkGetFriends());
});

/** A screen that another one can cover. */
function makeScreen() {
  const tell = new Set<() => void>();
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener: (_: string, listener: () => void) => {
      tell.add(listener);
      return () => tell.delete(listener);
    },
  };
  const metrics = {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 0, bottom: 0, left: 0, right: 0 },
  };
  return {
    cover() {
      isFocused = false;
      act(() => tell.forEach((listener) => listener()));
    },
    show: (children: ReactNode) =>
      render(
        <NavigationContext.Provider value={navigation as never}>
          <Provider store={store}>
            <SafeAreaProvider initialMetrics={metrics}>
              <ThemeContextProvider>{children}</ThemeContextProvider>
            </SafeAreaProvider>
          </Provider>
        </NavigationContext.Provider>,
      ),
  };
}

it.each([
  ['sends a sticker that was picked for it', false, 1],
  ['leaves a sticker alone that is picked on a screen above', true, 0],
])('%s', async (_, isCovered, count) => {
  const { threadId } = store.getState().chat.threads[0];
  const stickers = () =>
    store.getState().chat.threads[0].chats.filter(({ content }) => content === '[Sticker]').length;
  const before = stickers();
  const Field = () => (
    <Writer
      conversation={useConversation({ threadId })}
      replyTo={undefined}
      onReplyEnd={() => {}}
      searchText=""
      chips={[]}
    />
  );
  const { show, cover } = makeScreen();
  show(<Field />);
  fireEvent.click(screen.getByRole('button', { name: 'Gửi sticker' }));
  if (isCovered) {
    act(() => giphyDialog.hide());
    cover();
  }
  act(() => giphyDialog.select({ id: 'a1', url: 'a.gif' } as never));
  expect(stickers() - before).toBe(count);
});

it('hears on opening a talk that a request has been accepted', async () => {
  const { basicProfile } = store.getState().chat.friends.find(isSentRequest)!;
  const me = store.getState().account.userInfo.userId!;
  const { threadId } = store.dispatch(ChatActions.createTempThread({ ...basicProfile, userId1: me })).payload;
  orderFriends(standin().world, 'accept');
  const Talk = () => {
    const { friendRequestSent, isFriend } = useRelation(useConversation({ threadId }));
    return friendRequestSent ? 'waits' : isFriend && 'friends';
  };
  makeScreen().show(<Talk />);
  expect(document.body.textContent).toBe('waits');
  await waitFor(() => expect(document.body.textContent).toBe('friends'));
});

it('makes a friend of who has asked', async () => {
  const [{ userId, detail }] = store.getState().chat.friendRequests;
  const me = store.getState().account.userInfo.userId!;
  const { threadId } = store.dispatch(ChatActions.createTempThread({ ...detail, userId1: me })).payload;
  const Banner = () => {
    const conversation = useConversation({ threadId });
    const relation = useRelation(conversation);
    return (
      <>
        <FriendBanner relation={relation} partner={conversation.partners[0]} />
        {relation.isFriend && 'Bạn bè'}
      </>
    );
  };
  makeScreen().show(<Banner />);
  fireEvent.click(screen.getByRole('button', { name: 'Chấp nhận kết bạn' }));
  await waitFor(() => expect(document.body.textContent).toBe('Bạn bè'));
  // It is seen before the server has heard of it.
  const asked = () => standin().requests.findLast(({ path }) => path.endsWith('/friend/accept'));
  await waitFor(() => expect(asked()?.body).toEqual({ userId }));
});
