import { act, renderHook, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import { notePayment } from '@/shared/orders/payments';
import { store } from '@/store/store';
import { useOrderRecord } from './useOrderRecord';

const open = (orderCode: string) =>
  renderHook(() => useOrderRecord(orderCode), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });

it('says that an order is paid that was paid for while the app was closed, though the shop has not booked it', async () => {
  const data = { orderCode: 'VK1', status: 0, paymentStatus: 0 } as SimOrder;
  jest.spyOn(SubscriberApi, 'detailOrder').mockResolvedValue({ errors: null, data });
  const gateway = jest.spyOn(SubscriberApi, 'detailVNPAYOrder');
  gateway.mockResolvedValue({ errors: null, data: { vnp_TransactionStatus: '00' } as never });
  notePayment({ orderCode: 'VK1', paymentChannel: 'QR', vnp_TxnRef: 'a' });
  const { result } = open('VK1');
  await act(() => result.current.reload());
  await waitFor(() => expect(result.current.order?.paymentStatusStr).toBe('Thanh toán thành công'));
});

it('shows the shop’s own word of now ten minutes after it has booked the money', async () => {
  jest.useFakeTimers();
  const words = ['Thanh toán thành công', 'Chưa thanh toán', 'Đã hoàn tiền'];
  const shop = jest.spyOn(SubscriberApi, 'detailOrder');
  [2, 0, 4].forEach((paymentStatus, i) => {
    const data = { orderCode: 'VK2', status: 0, paymentStatus, paymentStatusStr: words[i] } as SimOrder;
    shop.mockResolvedValueOnce({ errors: null, data });
  });
  const { result } = open('VK2');
  for (const _ of [1, 2]) {
    await act(() => result.current.reload());
    expect(result.current.order?.paymentStatusStr).toBe(words[0]);
  }
  await act(() => jest.advanceTimersByTimeAsync(11 * 60_000));
  expect(result.current.order?.paymentStatusStr).toBe(words[2]);
  jest.useRealTimers();
});
