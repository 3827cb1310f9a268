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

it('holds numbers again at the prices of today', async () => {
  const [yesterday, chosen] = [{ price: 1000 }, { selectedPackageItemCode: 'DATA3G30' }];
  const sim = { msisdn: '0795120406', msisdnFee: 1000, is_eSim: true };
  store.dispatch(
    SubscriberActions.upsertCartItem({
      sim,
      packages: [{ ...yesterday, id: 3 }],
      services: [{ ...chosen, id: 2, packageItems: [{ ...yesterday, code: 'DATA3G30' }] }],
    } as never),
  );
  const { result } = reservation();
  await act(() => result.current.renew());
  const [item] = store.getState().subscriber.cart;
  expect([item.sim.msisdnFee, item.sim.is_eSim]).toEqual([0, true]);
  expect(item.packages[0].price).toBeGreaterThan(1000);
  expect(item.services[0]).toMatchObject({ ...chosen, packageItems: [{ price: 15000 }] });
  act(() => void store.dispatch(SubscriberActions.resetCart()));
});

it.each([true, false])('believes the shop only by a clock that is right (%s)', (isKnown) => {
  jest.spyOn(serverTime, 'isServerTimeKnown').mockReturnValue(isKnown);
  store.dispatch(SubscriberActions.updateEndOfTime('2020-01-01T10:00:00Z'));
  expect(reservation().result.current.deadline! < Date.now()).toBe(isKnown);
  act(() => void store.dispatch(SubscriberActions.resetCart()));
});
