import { act, renderHook } from '@testing-library/react';
import { openOtherApp } from '@/platform/otherApp';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { PaymentWebviewEvent } from '@/services/PaymentWebviewEvent';
import { readConfig } from '@/store/app/readConfig';
import { usePaymentOutcome } from './usePaymentOutcome';

jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => () => {} }));
jest.mock('@/platform/otherApp', () => ({ openOtherApp: jest.fn(() => Promise.resolve(true)) }));

/** A screen that stays mounted, and what it has told its user. */
function mount(orderCode: string) {
  const told: string[] = [];
  const order = () => ({ orderCode });
  const { result, unmount } = renderHook(() =>
    usePaymentOutcome({
      order,
      onPaid: () => told.push('paid'),
      onFailed: (reason) => told.push(reason),
      onCancelled: () => told.push('cancelled'),
    }),
  );
  return {
    told,
    unmount,
    begin: (method = 'ATM', more = {}) =>
      act(() => result.current.begin(method, { orderCode, orderInfo: orderCode, urlPay: 'x', ...more })),
  };
}

const report = (status: string, orderCode?: string) =>
  act(async () =>
    PaymentWebviewEvent.emit(
      'VNPAY-WEBVIEW-CLOSED',
      {
        url: `${String(readConfig().urlVnpayIpnRediect)}?vnp_TransactionStatus=${status}&vnp_ResponseCode=${status}`,
        paymentMethod: 'VNPAY',
      },
      { orderCode },
    ),
  );

test('the end of a payment counts for the screen that began it, and once', async () => {
  const [first, second] = [mount('VK1'), mount('VK2')];
  await report('00');
  await first.begin();
  await second.begin();
  await report('24');
  await report('24');
  expect(second.told).toEqual([expect.stringMatching(/24$/)]);
  // The same page may take another card after the refused one.
  await report('00');
  await report('00');
  await report('24');
  expect(second.told.slice(1)).toEqual(['paid']);
  expect(first.told).toEqual([]);

  await first.begin();
  await report('24');
  await first.begin();
  await report('24');
  expect(first.told).toHaveLength(2);

  // The shop's answer came when the buyer had left for another order.
  await second.begin();
  first.unmount();
  await first.begin();
  await report('00');
  expect(second.told).toHaveLength(3);
  second.unmount();
});

test('a payment goes on when the page of another order has lain above it', async () => {
  const [first, second] = [mount('VK1'), mount('VK2')];
  await first.begin();
  await second.begin();
  for (const order of ['VK2', 'VK2', 'VK1', 'VK1']) await report('00', order);
  expect([first.told, second.told]).toEqual([['paid'], ['paid']]);
});

test('a refused payment is no failure when an earlier try has paid for the order', async () => {
  const { told, begin } = mount('VK3');
  const gateway = jest.spyOn(SubscriberApi, 'detailVNPAYOrder').mockImplementation((ref) => {
    const vnp_TransactionStatus = ref === 'first' ? '00' : '02';
    return Promise.resolve({ errors: null, data: { vnp_TransactionStatus } as never });
  });
  await begin('ATM', { txnRef: 'first' });
  await begin('VISA', { txnRef: 'second' });
  await report('24');
  expect(told).toEqual(['paid']);
  gateway.mockRestore();
});

test('a payment opens an app only where that takes its money', async () => {
  const { begin } = mount('VK1');
  const deepLink = 'momo://pay';
  for (const method of ['ATM', 'VNPAY', 'MOMO']) await begin(method, { deepLink });
  expect(jest.mocked(openOtherApp).mock.calls).toEqual([[deepLink]]);
});
