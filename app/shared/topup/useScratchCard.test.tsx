import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import { store } from '@/store/store';
import { isBusy } from '@/utils/once';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { rechargeKey } from './scratchCard';
import { useScratchCard } from './useScratchCard';

jest.mock('@/utils/sleep');

const standin = withStandin();
const CARD = '582109463371';

it.each([
  [
    'never left the phone',
    [
      ['/user/getprofile', { drop: true }, 1],
      ['/user/rechargecard', { drop: true }, 1],
    ],
  ],
  [
    'was topped up unheard',
    [
      ['/user/getprofile', {}, 1],
      ['/user/rechargecard', { loseReply: true }, 1],
      ['/user/getprofile', { drop: true }, 20],
    ],
  ],
] as const)('a card that %s while the line was gone counts once the user tries again', async (_, orders) => {
  const show = () => {};
  Object.assign(appBridge, {
    dialogs: { showDoveConfirmDialog: show, showDoveNotificationDialog: show, emptyPicture: String },
    classicDialogs: { showNotificationDialog: show },
  });
  logIn(standin());
  const [me] = standin().world.subscribers;
  me.balance = 5000;
  const onDone = jest.fn();
  const { result } = renderHook(() => useScratchCard({ onDone }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const press = async () => {
    act(() => result.current.submit());
    await waitFor(() => expect(isBusy(rechargeKey(CARD))).toBe(false));
  };
  act(() => result.current.type(CARD));
  for (const [path, what, times] of orders) standin().order(path, what, times);
  await press();
  expect(onDone).not.toHaveBeenCalled();
  expect(JSON.stringify(store.getState().payment)).not.toContain(CARD);
  standin().clearOrders();
  await press();
  await waitFor(() => expect(onDone.mock.calls).toEqual([[10000]]));
  expect(me.balance).toBe(15000);
});

it('spends no card for whoever has been logged out meanwhile', async () => {
  Object.assign(appBridge, { dialogs: { showDoveLoginRequireDialog: () => {} } });
  logIn(standin());
  const onDone = jest.fn();
  const { result } = renderHook(() => useScratchCard({ onDone }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  act(() => result.current.type(CARD));
  standin().world.sessions.splice(0);
  standin().requests.length = 0;
  act(() => result.current.submit());
  const asked = () => standin().requests.map(({ path }) => path.split('/').at(-1));
  await waitFor(() => expect(asked()).toContain('refreshlogin'));
  await new Promise((done) => setTimeout(done, 300));
  expect(asked()).not.toContain('rechargecard');
  expect(onDone).not.toHaveBeenCalled();
});
