import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import { store } from '@/store/store';
import type { CartItem } from '@/store/subscriber/SubscriberSlice';
import { withStandin } from '../../../../../tests/withStandin';
import type { CheckoutForm } from './CheckoutForm';
import { useOrder } from './useOrder';

jest.mock('@/utils/sleep');
jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => () => {} }));
jest.mock('@/navigation/NavigatorUtil', () => ({ NavigatorUtil: {} }));

const standin = withStandin();

it('tells the shop that an order is for cash now, when it was lost on its way to the bank', async () => {
  const show = () => {};
  Object.assign(appBridge, { dialogs: { showDoveConfirmDialog: show, showDoveNotificationDialog: show } });
  const { result } = renderHook(() => useOrder({ handover: 'door', again: show }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const msisdn = '0795120406';
  const nowhere = { province: null, district: null, ward: null };
  const place = (paymentMethod: string) =>
    act(async () => {
      await result.current.place({
        form: { ...nowhere, phone: '0987 111 333', receiverName: 'An', paymentMethod } as CheckoutForm,
        cart: [{ id: msisdn, sim: { msisdn }, packages: [], services: [] } as CartItem],
        total: 50000,
        isShipped: true,
        receiveOption: 'SHIP',
        storeId: null,
      });
    });

  standin().order('/create-order', { loseReply: true });
  standin().order('/list-order', { drop: true }, 8);
  await place('VNPAY');
  expect(result.current.inDoubt).toBe(true);
  standin().clearOrders();
  await place('COD');
  expect(result.current.order?.status).toBe(1);
  const [order] = standin().world.orders as { paymentChannel: string }[];
  expect(order.paymentChannel).toBe('COD');
});
