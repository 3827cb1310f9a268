import { GlobalSettings } from '@/constants/GlobalSettings';
import { appBridge } from '@/services/appBridge';
import { ownKey } from '@/services/http/begun';
import { note, settle, underWay } from '@/store/payment/journal';
import type { CartItem } from '@/store/subscriber/SubscriberSlice';
import { until } from '../../../../../tests/until';
import { withStandin } from '../../../../../tests/withStandin';
import type { CheckoutForm } from './CheckoutForm';
import { createOrder, type Purchase } from './createOrder';

jest.mock('@/utils/sleep');

const standin = withStandin();
beforeAll(() => {
  const show = () => {};
  Object.assign(appBridge, { dialogs: { showDoveConfirmDialog: show, showDoveNotificationDialog: show } });
});

// Each begins with a buyer who has heard of all that they had ordered.
afterEach(() => {
  underWay('order').forEach(settle);
});

const form = { phone: '0987 111 222', receiverName: 'An', paymentMethod: 'QR' } as CheckoutForm;
const place = (numbers: string[], more: Partial<Purchase> = {}) =>
  createOrder(
    {
      form,
      cart: numbers.map(
        (msisdn) => ({ id: msisdn, sim: { msisdn }, packages: [], services: [] }) as CartItem,
      ),
      total: 50000,
      receiveOption: 'OFFLINE',
      shop: null,
      handover: 'shop',
      ...more,
    },
    () => {},
  );
const order = (...numbers: string[]) => place(numbers);
const orders = () =>
  (standin().world.orders as { custPhone: string }[]).filter(({ custPhone }) => custPhone === form.phone);

it('holds the order that came into being though its reply was lost and nobody answered for a while', async () => {
  standin().order('/create-order', { loseReply: true });
  standin().order('/list-order', { drop: true }, 500);
  expect(await order('0795120406', '0795128325')).toEqual({ is: 'unknown' });

  // The shop answers again: it is asked, not ordered from.
  standin().clearOrders();
  let created = await order('0795120406', '0795128325');
  for (let i = 0; i < 5 && created.is === 'unknown'; i++) created = await order('0795120406', '0795128325');
  expect(created).toMatchObject({ is: 'found', order: { custPhone: form.phone } });
  expect(orders()).toHaveLength(1);
});

it('knows the order again in whichever form the shop lists it, and under whichever form of the phone number', async () => {
  const cancelled = { orderCode: 'OLD', status: 5, lstOrderMsisdn: [{ msisdn: '0795150082' }] };
  const listOrderPhone = JSON.stringify([{ msisdn: '84795150082' }]);
  const data = [cancelled, { orderCode: 'NEW', status: 0, listOrderPhone }];
  standin().order('/create-order', { loseReply: true });
  standin().order('/list-order', { body: { errors: null, data: [] } });
  standin().order('/list-order', { body: { errors: null, data } });
  expect(await order('0795150082')).toMatchObject({ is: 'found', order: { orderCode: 'NEW' } });
  const asked = standin().requests.filter(({ path }) => path.endsWith('/list-order'));
  expect(asked.slice(-5).map(({ body }) => body.searchStr)).toEqual([
    '0987 111 222',
    '0987111222',
    '84987111222',
    '+84987111222',
    '+84 987 111 222',
  ]);
});

it('keeps the cart as it is while a slow shop may still be at work on its order', async () => {
  standin().order('/create-order', { status: 504, body: 'timeout' });
  expect(await order('0795120406')).toEqual({ is: 'unknown' });
  let created = await order('0795120406');
  while (created.is === 'unknown') created = await order('0795120406');
  expect(created).toEqual({ is: 'none' });
});

const nothing = { errors: [{ code: 1, message: 'Không tìm thấy đơn hàng' }], data: null };
it.each([
  ['0795136244', {}],
  ['0795143163', { body: nothing }],
])('lets the buyer change the cart once the shop knows of no order for %s', async (msisdn, answer) => {
  const before = orders().length;
  standin().order('/create-order', { drop: true });
  standin().order('/list-order', answer, 500);
  expect(await order(msisdn)).toEqual({ is: 'none' });
  standin().clearOrders();
  expect(await order(msisdn)).toMatchObject({ is: 'done' });
  expect(orders()).toHaveLength(before + 1);
});

it.each([
  ['0795150090', {}],
  ['0795150091', null],
])('looks for the order that the shop has taken without naming it: %s', async (msisdn, data) => {
  standin().order('/create-order', { body: { errors: null, data } });
  const lstOrderMsisdn = [{ msisdn }];
  standin().order('/list-order', {
    body: { errors: null, data: [{ orderCode: 'NEW', status: 0, lstOrderMsisdn }] },
  });
  expect(await order(msisdn)).toMatchObject({ is: 'found', order: { orderCode: 'NEW' } });
});

it.each([
  ['0795120412', 'SHIP', 202],
  ['0795120413', 'OFFLINE', undefined],
] as const)('names the buyer’s address for %s by %s: %s', async (msisdn, receiveOption, addrDistId) => {
  const district = { id: 202, name: 'x', type: 'QH' } as const;
  await place([msisdn], { receiveOption, form: { ...form, district } });
  expect(standin().requests.findLast(({ path }) => path.endsWith('/create-order'))?.body.addrDistId).toBe(
    addrDistId,
  );
});

it('orders what the app was closed over once the shop has had time, and knows of no such order', async () => {
  const at = Date.now() - 300_000;
  note({ kind: 'try', key: ownKey('order of 0795000999'), user: '', at, what: null });
  expect(await order('0795000999')).toMatchObject({ is: 'done' });
});

it('remembers an order whose answer came when its buyer was logged out', async () => {
  GlobalSettings.UserId = 7;
  const open = standin().hold(({ path }) => path.endsWith('/create-order'));
  const created = order('0795120409');
  await until(() => underWay('order').length === 1);
  GlobalSettings.UserId = null;
  open();
  expect(await created).toEqual({ is: 'none' });
  expect(underWay('order')).toMatchObject([{ user: '7', key: '0795120409' }]);
});
