import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { SubscriberActions, type CartItem } from '@/store/subscriber/SubscriberSlice';
import * as serverTime from '@/utils/serverTime';
import { withStandin } from '../../../../../tests/withStandin';
import { useReservation } from './useReservation';

const standin = withStandin();
const reservation = () =>
  renderHook(() => useReservation(false, () => {}), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });

it.each([
  ['until the same moment as before', '24/12/2099 10:00:00'],
  ['without saying until when', undefined],
])('lets the buyer go on when the shop holds the numbers again %s', async (_, endOfTime) => {
  const answer = { body: { errors: null, data: { ssid: '1', endOfTime } } };
  standin().order('/lock-phone', answer, 2);
  store.dispatch(SubscriberActions.upsertCartItem({ sim: { msisdn: '0795120406' } } as CartItem));
  const { result } = reservation();
  for (let n = 0; n < 2; n++) {
    act(() => result.current.expire());
    await act(() => result.current.renew());
    expect(result.current.isExpired).toBe(false);
  }
  act(() => void store.dispatch(SubscriberActions.resetCart()));
});

it.each([true, false])('believes the shop only by a clock that is right (%s)', (isKnown) => {
  jest.spyOn(serverTime, 'isServerTimeKnown').mockReturnValue(isKnown);
  store.dispatch(SubscriberActions.updateEndOfTime('2020-01-01T10:00:00Z'));
  expect(reservation().result.current.deadline! < Date.now()).toBe(isKnown);
  act(() => void store.dispatch(SubscriberActions.resetCart()));
});
