import { act, renderHook } from '@testing-library/react';
import { openOtherApp } from '@/platform/otherApp';
import { SubscriberApi } from '@/services/api/SubscriberApi';
import { PaymentWebviewEvent } from '@/services/PaymentWebviewEvent';
import { readConfig } from '@/store/app/readConfig';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import '@/store/store';
import { usePaymentOutcome } from './usePaymentOutcome';

jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => () => {} }));
jest.mock('@/shared/components/dialog/dialogs', () => ({ showDoveConfirmDialog: jest.fn(() => () => {}) }));
jest.mock('@/platform/otherApp', () => ({ openOtherApp: jest.fn(() => Promise.resolve(true)) }));

const lost = { errors: null, status: 'error', answered: false } as const;
/** Nobody answers, unless a test says otherwise. */
beforeEach(() => {
  for (const ask of ['detailOrder', 'detailVNPAYOrder', 'detailMOMOTrans'] as const)
    jest.spyOn(SubscriberApi, ask).mockResolvedValue(lost);
});

/** A screen that stays mounted, and what it has told its user. */
function mount(orderCode: string, tellsLeft = false) {
  const told: string[] = [];
  const tell = (news: string) => () => void told.push(news);
  const order = () => ({ orderCode });
  const { result, unmount } = renderHook(() =>
    usePaymentOutcome({
      order,
      onPaid() {
        told.push('paid');
        return tell('taken back');
      },
      onFailed(reason) {
        told.push(reason);
        return tell('taken back');
      },
      onCancelled: (money) => told.push(`cancelled, and ${money}`),
      tellsLeft,
    }),
  );
  return {
    told,
    unmount,
    cancel: (isKnown = false) => act(() => result.current.cancel(isKnown)),
    ask: () => act(() => result.current.ask([], () => {})),
    begin: (method = 'ATM', more = {}) =>
      act(() => result.current.begin(method, { orderCode, orderInfo: orderCode, urlPay: 'x', ...more })),
  };
}

const report = (status: string, orderCode?: string, vnp_TxnRef?: string) =>
  act(async () =>
    PaymentWebviewEvent.emit(
      'VNPAY-WEBVIEW-CLOSED',
      {
        url: `${String(readConfig().urlVnpayIpnRediect)}?vnp_TransactionStatus=${status}&vnp_ResponseCode=${status}`,
        paymentMethod: 'VNPAY',
      },
      { orderCode, vnp_TxnRef },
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
  expect(second.told.slice(1)).toEqual(['taken back', 'paid']);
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
  expect(second.told).toHaveLength(4);
  second.unmount();
});

test('a payment goes on when the page of another order has lain above it', async () => {
  const [first, second] = [mount('VK1'), mount('VK2')];
  await first.begin();
  await second.begin();
  for (const order of ['VK2', 'VK2', 'VK1', 'VK1']) await report('00', order);
  expect([first.told, second.told]).toEqual([['paid'], ['paid']]);
});

const ANSWERS = ['paid', 'refused', 'unanswered'] as const;
const ENDS = ['says that it is paid', 'says that it was refused', 'is left'] as const;
const tries = ANSWERS.flatMap((first) =>
  ANSWERS.flatMap((second) => ANSWERS.flatMap((third) => ENDS.map((end) => ({ first, second, third, end })))),
);

/** By card, by the wallet and by card again: what whoever takes the money says of each, and the last one's page. */
test.each(tries)('three tries: $first, $second, $third; the last page $end', async (row) => {
  const { first, second, third, end } = row;
  const orderCode = `VK ${Object.values(row).join()}`;
  const says = (answer: string, data: object) =>
    Promise.resolve(answer === 'unanswered' ? lost : { errors: null, data: data as never });
  jest.spyOn(SubscriberApi, 'detailVNPAYOrder').mockImplementation((ref) => {
    const answer = ref === 'first' ? first : third;
    return says(answer, { vnp_TransactionStatus: answer === 'paid' ? '00' : '02' });
  });
  jest
    .spyOn(SubscriberApi, 'detailMOMOTrans')
    .mockImplementation(() => says(second, { resultCode: second === 'paid' ? 0 : 1000 }));
  const order = { orderCode, status: 0, paymentStatus: 0 };
  jest.spyOn(SubscriberApi, 'detailOrder').mockResolvedValue({ errors: null, data: order as never });
  const takeBack = jest.spyOn(SubscriberApi, 'cancelOrder').mockResolvedValue({ errors: null, data: true });
  takeBack.mockClear();
  jest.mocked(showDoveConfirmDialog).mockClear();

  const { told, begin, cancel, unmount } = mount(orderCode, true);
  await begin('QR', { txnRef: 'first' });
  await begin('MOMO');
  await begin('ATM', { txnRef: 'third' });
  if (end === 'is left')
    await act(async () =>
      PaymentWebviewEvent.emit('VNPAY-WEBVIEW-CLOSED', { url: 'x', paymentMethod: 'VNPAY' }),
    );
  else await report(end === ENDS[0] ? '00' : '24', undefined, 'third');

  const isPaid = end === ENDS[0] || [first, second, third].includes('paid');
  const open = end === ENDS[1] ? [first, second] : [first, second, third];
  const isUnclear = !isPaid && open.includes('unanswered');
  const isAsked = jest.mocked(showDoveConfirmDialog).mock.calls.map(([{ title }]) => title);
  expect(isAsked).toEqual(isUnclear ? ['Chưa rõ kết quả'] : []);
  expect(told).toEqual(isPaid ? ['paid'] : isUnclear ? [] : [expect.stringMatching(/^Lỗi thanh toán/)]);
  // Nobody takes back what the bank has charged, or may have.
  await cancel();
  expect(takeBack).toHaveBeenCalledTimes(isPaid || isUnclear ? 0 : 1);
  unmount();
});

test('a payment opens an app only where that takes its money', async () => {
  const { begin } = mount('VK1');
  const deepLink = 'momo://pay';
  for (const method of ['ATM', 'VNPAY', 'MOMO']) await begin(method, { deepLink });
  expect(jest.mocked(openOtherApp).mock.calls).toEqual([[deepLink]]);
});

describe('news of money', () => {
  const answer = (data: object) => ({ errors: null, data: data as never });
  const charged = answer({ vnp_TransactionStatus: '00' });
  const open = answer({ vnp_TransactionStatus: '02' });
  beforeEach(() => {
    jest.useFakeTimers();
    jest.spyOn(SubscriberApi, 'detailOrder').mockResolvedValue(answer({ status: 0, paymentStatus: 0 }));
    jest.spyOn(SubscriberApi, 'cancelOrder').mockResolvedValue(answer({}));
  });
  afterEach(() => jest.useRealTimers());

  test.each([
    ['paid', 'was known to be paid', true, () => Promise.resolve(open)],
    ['paid', 'was paid for meanwhile', false, () => Promise.resolve(charged)],
    ['unclear', 'may have been: its bank is silent', false, () => new Promise<never>(() => {})],
    ['unpaid', 'was not', false, () => Promise.resolve(open)],
  ])('an order that was taken back is called %s if it %s', async (money, _, isKnown, then) => {
    const { told, begin, cancel, unmount } = mount(`VK ${money} ${isKnown}`);
    await begin('QR', { txnRef: 'a' });
    let asked = 0;
    jest
      .spyOn(SubscriberApi, 'detailVNPAYOrder')
      .mockImplementation(() => (isKnown || asked++ ? then() : Promise.resolve(open)));
    const cancelling = cancel(isKnown);
    await act(() => jest.advanceTimersByTimeAsync(10_000));
    await cancelling;
    expect(told).toEqual([`cancelled, and ${money}`]);
    unmount();
  });

  test('a shop that is late to say that the order was cancelled takes the good news back', async () => {
    const { told, begin, ask, unmount } = mount('VK late');
    await begin('QR', { txnRef: 'a' });
    jest.spyOn(SubscriberApi, 'detailVNPAYOrder').mockResolvedValue(charged);
    const late = (ms: number, data: object) =>
      new Promise<never>((done) => setTimeout(() => done(answer(data) as never), ms));
    jest.spyOn(SubscriberApi, 'detailOrder').mockImplementation(() => late(15_000, { status: 6 }));
    const asking = ask();
    await act(() => jest.advanceTimersByTimeAsync(12_000));
    await asking;
    expect(told).toEqual(['paid']);
    await act(() => jest.advanceTimersByTimeAsync(5_000));
    expect(told).toEqual(['paid', 'taken back', 'cancelled, and paid']);
    unmount();
  });
});
