import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import { notePayment } from '@/shared/orders/payments';
import { store } from '@/store/store';
import { useOrderRecord } from './useOrderRecord';

it('says that an order is paid that was paid for while the app was closed, though the shop has not booked it', async () => {
  const data = { orderCode: 'VK1', status: 0, paymentStatus: 0 } as SimOrder;
  jest.spyOn(SubscriberApi, 'detailOrder').mockResolvedValue({ errors: null, data });
  const gateway = jest.spyOn(SubscriberApi, 'detailVNPAYOrder');
  gateway.mockResolvedValue({ errors: null, data: { vnp_TransactionStatus: '00' } as never });
  notePayment({ orderCode: 'VK1', paymentChannel: 'QR', vnp_TxnRef: 'a' });
  const { result } = renderHook(() => useOrderRecord('VK1'), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await act(() => result.current.reload());
  await waitFor(() => expect(result.current.order?.paymentStatusStr).toBe('Thanh toán thành công'));
});
