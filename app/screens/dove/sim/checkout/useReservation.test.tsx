import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { store } from '@/store/store';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { serverNow } from '@/utils/serverTime';
import { useReservation } from './useReservation';

it('gives each cart ten minutes, however long the shop keeps its numbers, and an order all the time', () => {
  const begin = jest.fn();
  const reserve = (until: string) => act(() => void store.dispatch(SubscriberActions.updateEndOfTime(until)));
  const { result, rerender } = renderHook((isOrdered: boolean) => useReservation(isOrdered, begin), {
    initialProps: false,
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const minutes = () =>
    result.current.deadline && Math.round((result.current.deadline - serverNow()) / 60_000);
  reserve('2020-01-01T10:00:00Z');
  expect([minutes(), result.current.isExpired]).toEqual([10, false]);
  act(() => result.current.expire());
  expect(result.current.isExpired).toBe(true);

  act(() => void store.dispatch(SubscriberActions.resetCart()));
  begin.mockClear();
  reserve('2099-01-01T10:00:00Z');
  expect([minutes(), result.current.isExpired, begin.mock.calls.length]).toEqual([10, false, 1]);
  rerender(true);
  expect(minutes()).toBeNull();
});
