import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import * as dialogs from '@/shared/components/dialog/dialogs';
import { settle, underWay } from '@/store/payment/journal';
import { showOrderCancelled } from '@/shared/orders/orderDialogs';
import { usePaymentOutcome } from '@/shared/orders/usePaymentOutcome';
import { store } from '@/store/store';
import { SubscriberActions, type CartItem } from '@/store/subscriber/SubscriberSlice';
import { withStandin } from '../../../../../tests/withStandin';
import type { CheckoutForm } from './CheckoutForm';
import { useOrder } from './useOrder';

jest.mock('@/utils/sleep');
jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => () => {} }));
jest.mock('@/navigation/NavigatorUtil', () => ({ NavigatorUtil: { gotoDoveOrderResult() {} } }));

const standin = withStandin();

const show = () => {};
const told = jest.spyOn(dialogs, 'showDoveConfirmDialog').mockReturnValue(show);
/** An earlier build has stored a missing place as no field at all. */
const nowhere = { province: null, district: null };
beforeEach(() => {
  // What the test before has lost may still be told.
  Object.assign(appBridge, {
    dialogs: { emptyPicture: show, showDoveConfirmDialog: show, showDoveNotificationDialog: show },
  });
  store.dispatch(SubscriberActions.resetCart());
  [...underWay('order'), ...underWay('payment')].forEach(settle);
});

function checkout(...numbers: string[]) {
  const { result } = renderHook(() => useOrder({ again: show }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const place = (paymentMethod: string) =>
    act(async () => {
      await result.current.place({
        form: { ...nowhere, phone: '0987 111 333', receiverName: 'An', paymentMethod } as CheckoutForm,
        cart: numbers.map(
          (msisdn) => ({ id: msisdn, sim: { msisdn }, packages: [], services: [] }) as CartItem,
        ),
        total: 50000,
        receiveOption: 'SHIP',
        shop: null,
        handover: 'door',
      });
    });
  return { result, place };
}

/** The order's own page, above the checkout. */
function orderPage() {
  const order = store.getState().subscriber.order ?? {};
  const { result } = renderHook(() =>
    usePaymentOutcome({
      order: () => order,
      onPaid: () => show,
      onFailed: () => show,
      onCancelled: (money) => showOrderCancelled({ order, money, onLeave: show }),
    }),
  );
  return result.current;
}

it('keeps the numbers of an order whose record names none: the good news lists them', async () => {
  const { result, place } = checkout('0795128325');
  const data = { orderCode: 'VK1', custName: 'An', lstOrderMsisdn: null };
  standin().order('/create-order', { body: { errors: null, data: { orderInfo: 'VK1', urlPay: 'x' } } });
  standin().order('/detail-order', { body: { errors: null, data } });
  await place('VNPAY');
  await waitFor(() => expect(result.current.order?.custName).toBe('An'));
  expect(result.current.order?.lstOrderMsisdn).toMatchObject([{ msisdn: '0795128325' }]);
});

it.each([
  ['VNPAY', '0795150083'],
  ['MOMO', '0795150084'],
])('opens no empty page where the shop names none: %s', async (method, number) => {
  const tell = jest.fn();
  Object.assign(appBridge, { dialogs: { emptyPicture: show, showDoveNotificationDialog: tell } });
  const { result, place } = checkout(number);
  standin().order('/create-order', { body: { errors: null, data: { orderInfo: 'VK1', orderCode: 'VK1' } } });
  await place(method);
  expect(tell).toHaveBeenCalledTimes(1);
  // The order stands, and can be paid for.
  expect(result.current.order?.orderCode).toBe('VK1');
});

it('takes no money for an order that is being taken back', async () => {
  const { result } = checkout('0795128325');
  act(() => void store.dispatch(SubscriberActions.updateOrder({ orderCode: 'VK26120002' })));
  const { cancel } = orderPage();
  let cancelling: ReturnType<typeof cancel>;
  act(() => {
    cancelling = cancel();
  });
  expect(result.current.busy).toBe(true);
  await act(async () => cancelling);
  expect(result.current.busy).toBe(false);
});

it('takes no second payment while the bank has the money and the shop has yet to book it', async () => {
  const { result, place } = checkout('0795120405');
  await place('VNPAY');
  const [order] = standin().world.orders as { charges?: string[] }[];
  const [{ what }] = underWay('payment');
  order.charges = [what.vnp_TxnRef!];
  await place('VNPAY');
  expect(result.current.order?.status).toBe(1);
  expect(standin().requests.some(({ path }) => path.endsWith('/re-payment'))).toBe(false);
});

it('has no news at the next start of an order whose buyer has taken it back', async () => {
  const { place } = checkout('0795120407');
  store.dispatch(SubscriberActions.upsertCartItem({ sim: { msisdn: '0795120407' } }));
  await place('VNPAY');
  expect(underWay('order')).toHaveLength(1);
  const { cancel } = orderPage();
  await act(async () => cancel());
  expect(underWay('order')).toEqual([]);
});

it('calls no order a success that its buyer has taken back above the checkout', async () => {
  const { place } = checkout('0795120408');
  await place('VNPAY');
  const { cancel } = orderPage();
  await act(async () => cancel());
  told.mockClear();
  await place('VNPAY');
  expect(told.mock.calls.map(([{ title }]) => title)).toEqual([expect.stringMatching(/huỷ/i)]);
});

it('tells the shop that an order is for cash now, when it was lost on its way to the bank', async () => {
  const { result, place } = checkout('0795120406');
  store.dispatch(SubscriberActions.upsertCartItem({ sim: { msisdn: '0795120406' } }));
  standin().order('/create-order', { loseReply: true });
  standin().order('/list-order', { drop: true }, 500);
  await place('VNPAY');
  expect(result.current.inDoubt).toBe(true);
  expect(underWay('order')).toHaveLength(1);
  standin().clearOrders();
  await place('COD');
  expect(result.current.order?.status).toBe(1);
  const [order] = standin().world.orders as { paymentChannel: string }[];
  expect(order.paymentChannel).toBe('COD');
  // Who has read it needs no news at the next start; another dialog may have taken its place.
  expect(underWay('order')).toHaveLength(1);
  told.mock.lastCall?.[0].options?.[0].onPress?.();
  expect(underWay('order')).toEqual([]);
});

it.each([
  ['as one for cash', 'COD', '0795120409', 'COD'],
  ['without its wallet', 'MOMO', '0795120410', ''],
])('remembers a found order %s when the next reply is lost, too', async (_, method, msisdn, own) => {
  const { result, place } = checkout(msisdn);
  standin().order('/create-order', { loseReply: true });
  // The shop's lists may leave out how an order is paid for.
  const listed = { orderCode: 'VK1', status: 0, lstOrderMsisdn: [{ msisdn }] };
  standin().order('/list-order', { body: { errors: null, data: [listed] } }, 9);
  standin().order('/re-payment', { drop: true }, 9);
  await place(method);
  expect(result.current.order).toMatchObject({ orderCode: 'VK1', paymentChannel: own });
});

it('asks for nothing more when the news of a doubtful order have emptied the cart', async () => {
  const [{ result, place }, { place: placeNothing }] = [checkout('0795128325'), checkout()];
  act(
    () => void store.dispatch(SubscriberActions.upsertCartItem({ id: 'a', sim: { msisdn: '0795128325' } })),
  );
  standin().order('/create-order', { loseReply: true });
  standin().order('/list-order', { drop: true }, 500);
  await place('COD');
  expect(result.current.inDoubt).toBe(true);
  act(() => void store.dispatch(SubscriberActions.removeCartItem({ cartItemId: 'a' })));
  expect(result.current.inDoubt).toBe(false);

  standin().clearOrders();
  standin().requests.length = 0;
  await placeNothing('COD');
  expect(standin().requests.filter(({ path }) => path.endsWith('-order'))).toEqual([]);
});
