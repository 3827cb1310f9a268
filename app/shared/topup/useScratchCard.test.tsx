import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import { showDoveNotificationDialog } from '@/shared/components/dialog/dialogs';
import { store } from '@/store/store';
import { isBusy } from '@/utils/once';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { rechargeKey } from './scratchCard';
import { useScratchCard } from './useScratchCard';

jest.mock('@/utils/sleep');
jest.mock('@/shared/components/dialog/dialogs', () => ({ showDoveNotificationDialog: jest.fn() }));

const standin = withStandin();
const CARD = '582109463371';

it.each([
  ['never left the phone', { drop: true }, [[10000]]],
  ['was topped up unheard', { loseReply: true }, []],
])('a card that %s is sent again, and counts once', async (_, order, told) => {
  const shown: { title: string }[] = [];
  const show = (one: never) => shown.push(one);
  Object.assign(appBridge, {
    dialogs: { showDoveConfirmDialog: show, showDoveNotificationDialog: show, emptyPicture: String },
  });
  jest.mocked(showDoveNotificationDialog).mockImplementation(show as never);
  logIn(standin());
  standin().world.usedCards = undefined;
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
  standin().order('/user/rechargecard', order);
  await press();
  expect([onDone.mock.calls, shown.map(({ title }) => title)]).toEqual([[], ['Chưa rõ kết quả']]);

  // Money from elsewhere says nothing about the card.
  me.balance += 50000;
  await press();
  await waitFor(() => expect(onDone.mock.calls).toEqual(told));
  await new Promise((done) => setTimeout(done, 400));
  expect(shown.slice(1).map(({ title }) => title)).toEqual(told.length ? [] : ['Bạn xem lại số dư']);
  expect([me.balance, store.getState().topup.topUpFailedCount]).toEqual([65000, 0]);
});
