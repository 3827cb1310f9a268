import { GlobalSettings } from '@/constants/GlobalSettings';
import { appBridge } from '@/services/appBridge';
import { SubscriberApi, type SimOrder } from '@/services/api/SubscriberApi';
import type { ConfirmDialogParams } from '@/shared/components/dialog/types';
import * as dialogs from '@/shared/components/dialog/dialogs';
import { note, settle, underWay } from '@/store/payment/journal';
import { store } from '@/store/store';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { leaveOrder, mayOrder, resumeOrders } from './openOrders';
import { notePaid, notePayment } from './payments';

jest.mock('@/utils/sleep');

const shown: ConfirmDialogParams[] = [];
const takenBack: unknown[] = [];
const opened = jest.fn();
const isFree = jest.fn(() => true);
const shop = jest.spyOn(SubscriberApi, 'listOrder');
const knows = (...orders: string[][]) =>
  shop.mockResolvedValue({
    errors: null,
    data: orders.map(
      (numbers, i) =>
        ({
          orderCode: `VK${i}`,
          status: 0,
          lstOrderMsisdn: numbers.map((msisdn) => ({ msisdn })),
        }) as SimOrder,
    ),
  });

beforeEach(() => {
  jest.spyOn(dialogs, 'showDoveConfirmDialog').mockImplementation((params) => {
    shown.push(params);
    return () => void takenBack.push(params.title);
  });
  Object.assign(appBridge, { NavigatorUtil: { gotoDoveOrderResult: opened, isFree } });
  shown.length = takenBack.length = 0;
  GlobalSettings.UserId = null;
  underWay('order').forEach(settle);
});

const open = (user: string, number: string, age = 0, lastUser = '') =>
  note({
    kind: 'order',
    key: number,
    user,
    at: Date.now() - age,
    what: { contact: '0987111222', lastUser },
  });
const left = () => underWay('order').length;

it('leads a visitor who has logged in to what they had ordered, once', async () => {
  open('', '0795000001');
  GlobalSettings.UserId = 7;
  knows(['84795000001']);
  await Promise.all([resumeOrders(), resumeOrders()]);
  expect(shown).toHaveLength(1);
  shown[0].options?.[0].onPress?.();
  expect(opened).toHaveBeenCalledWith({ orderCode: 'VK0' });
  expect(left()).toBe(0);
});

it.each([
  ['somebody else', '7', '', [null, 8]],
  ['a visitor after somebody else', '', '7', [8]],
])('tells nobody of an order of %s', async (_, owner, before, others) => {
  open(owner, '0795000001', 0, before);
  knows(['0795000001']);
  for (const user of others) {
    GlobalSettings.UserId = user;
    await resumeOrders();
    expect(await mayOrder(['0795000002'], () => {})).toBe(true);
  }
  expect([shown.length, left()]).toEqual([0, 1]);
});

it('waits until a call or a payment is over, and never tells of the order that is being paid', async () => {
  open('', '0795000001');
  knows(['0795000001'], ['0795000002']);
  isFree.mockReturnValueOnce(false);
  await resumeOrders();
  expect(shown).toHaveLength(1);

  open('', '0795000002');
  store.dispatch(SubscriberActions.upsertCartItem({ sim: { msisdn: '0795000002' } }));
  store.dispatch(SubscriberActions.updateOrder({ orderCode: 'VK1' }));
  await resumeOrders();
  expect([shown.length, left()]).toEqual([1, 1]);
  // A checkout that was closed by a way home has told its buyer nothing.
  store.dispatch(SubscriberActions.resetCart());
  await resumeOrders();
  expect([shown.length, left()]).toEqual([2, 0]);
});

it('tells of an order that was taken back meanwhile, and offers no second one', async () => {
  open('', '0795000001');
  const lstOrderMsisdn = [{ msisdn: '0795000001' }];
  const cancelled = { orderCode: 'VK0', status: 6, genDate: '20991224100000', lstOrderMsisdn } as SimOrder;
  shop.mockResolvedValue({ errors: null, data: [cancelled] });
  await resumeOrders();
  expect(shown.map(({ title }) => title)).toEqual(['Đơn hàng đã huỷ']);
  open('', '0795000001');
  expect([await mayOrder(['0795000002'], () => {}), left()]).toEqual([true, 0]);
  // Its money is news, also for who is buying another SIM.
  notePaid('VK0');
  open('', '0795000001');
  expect([await mayOrder(['0795000002'], () => {}), left()]).toEqual([true, 1]);
  underWay('payment').forEach(settle);
});

it.each([
  ['was paid for all the same', 2, ['Đơn hàng của bạn đã có']],
  ['is as unpaid as they know', 0, []],
])('tells who has given up an order only that it %s', async (_, paymentStatus, news) => {
  const order = { orderCode: 'VK0', status: 0, paymentStatus, lstOrderMsisdn: [{ msisdn: '0795000001' }] };
  shop.mockResolvedValue({ errors: null, data: [order as SimOrder] });
  open('', '0795000001');
  leaveOrder(['84795000001']);
  expect(await mayOrder(['0795000002'], () => {})).toBe(!news.length);
  open('', '0795000001');
  leaveOrder(['84795000001']);
  shown.length = 0;
  await resumeOrders();
  expect([shown.map(({ title }) => title), left()]).toEqual([news, 0]);
});

it.each([
  ['paid', 'stands', 0, 'Đơn đã được thanh toán'],
  ['paid', 'was cancelled, and whom to call', 6, 'Bạn đã trả tiền'],
  ['charged for all that is known', 'stands', 0, 'nếu chưa trả tiền'],
  ['charged for all that is known', 'was cancelled, and whom to call', 6, 'Nếu bạn đã trả tiền'],
])(
  'tells who has given up an order that was %s, and isn’t booked yet, that it %s',
  async (money, _, status, news) => {
    const data = { vnp_TransactionStatus: '00' } as never;
    const gateway = jest.spyOn(SubscriberApi, 'detailVNPAYOrder');
    gateway.mockResolvedValue(
      money === 'paid' ? { errors: null, data } : { errors: null, status: 'error', answered: false },
    );
    const lstOrderMsisdn = [{ msisdn: '0795000001' }];
    const order = { orderCode: 'VK0', status, genDate: '20991224100000', lstOrderMsisdn } as SimOrder;
    shop.mockResolvedValue({ errors: null, data: [order] });
    open('', '0795000001');
    notePayment({ orderCode: 'VK0', paymentChannel: 'QR', vnp_TxnRef: 'a' });
    leaveOrder(['0795000001']);
    await resumeOrders();
    expect(shown.map(({ message }) => message)).toEqual([expect.stringContaining(news)]);
    underWay('payment').forEach(settle);
  },
);

it('says that there is no order only when the shop has had time for it', async () => {
  open('', '0795000001');
  knows();
  const again = jest.fn();
  expect(await mayOrder(['0795000002'], again)).toBe(false);
  expect(shown[0].title).toBe('Chưa rõ đơn trước');
  open('', '0795000001', 80_000);
  expect(await mayOrder(['0795000002'], again)).toBe(true);
  open('', '0795000001', 80_000);
  await resumeOrders();
  expect(shown.at(-1)?.title).toBe('Chưa đặt được SIM');
});

it('orders a second SIM for who says so', async () => {
  open('', '0795000001');
  knows(['0795000001']);
  const again = jest.fn();
  expect(await mayOrder(['0795000002'], again)).toBe(false);
  shown[0].options?.[1].onPress?.();
  expect(again).toHaveBeenCalledTimes(1);
  expect(await mayOrder(['0795000002'], again)).toBe(true);
});

it('takes the question back when the news come, and orders nothing on its late answer', async () => {
  open('', '0795000001');
  knows();
  const again = jest.fn();
  await mayOrder(['0795000002'], again);
  knows(['0795000001']);
  await resumeOrders();
  expect(takenBack).toEqual(['Chưa rõ đơn trước']);
  for (const option of shown[0].options ?? []) option.onPress?.();
  expect(again).not.toHaveBeenCalled();
});
