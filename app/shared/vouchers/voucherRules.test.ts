import { countUsable } from './useUsableVouchers';
import { giftPicture } from './giftPicture';
import { itemStateOf, voucherStateOf } from './voucherState';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-06-15T12:00:00') }));
afterEach(() => jest.useRealTimers());

const item = (expired?: string) => ({ cart_detail_id: '7', expired });
const there = (deliveryCode: number) => ({ itemStates: [{ id: 7, deliveryCode }] });

test.each([
  ['never expires without a day', {}, undefined, 'usable'],
  ['is to be used before its day', {}, '15/06/2026', 'expired'],
  ['had its last day yesterday', {}, '14/06/2026', 'expired'],
  ['expires tomorrow', {}, '16/06/2026', 'expiring'],
  ['is far from its day', {}, '30/06/2026', 'usable'],
  ['is used, whatever its day', { usageStatus: 1 }, '14/06/2026', 'used'],
  ['was marked as not used', { usageStatus: 0 }, '30/06/2026', 'usable'],
  ['was marked so in another form', { usageStatus: '0' }, '30/06/2026', 'usable'],
  ['was used at the partner', there(2), '30/06/2026', 'used'],
  ['ran out at the partner', there(4), '14/06/2026', 'used'],
  ['is on its way', there(1), undefined, 'usable'],
])('a voucher that %s', (_, transaction, expired, state) => {
  expect(voucherStateOf(transaction, item(expired), 7)).toBe(state);
});

test('a voucher can be shown whatever the configuration calls soon', () => {
  expect(['7', 'bảy ngày', 1e12].map((days) => voucherStateOf({}, item('16/06/2026'), days))).toEqual([
    'expiring',
    'usable',
    'usable',
  ]);
});

test('states of vouchers come as a list, as its text, or as the text of a record', () => {
  const state = { id: 7, deliveryCode: 1 };
  for (const itemStates of [[state], JSON.stringify([state]), JSON.stringify({ a: state })])
    expect(itemStateOf({ itemStates }, item())).toEqual(state);
  for (const itemStates of [undefined, null, 'soon', 5, [null]])
    expect(itemStateOf({ itemStates }, item())).toBeUndefined();
});

test('of several pictures, the one counts whose name sorts last as text', () => {
  expect(giftPicture({ images: { 9: 'nine', 10: 'ten' } })).toBe('nine');
  expect(giftPicture({ image: 'own', images: { a: 'a' } })).toBe('own');
  expect(giftPicture({ image: '', images: null })).toBeUndefined();
});

test('only what can still be used is counted', () => {
  const boxes = [
    { status: 'OPENED', expiredAt: '2026-06-16T00:00:00' },
    { status: 'OPENED', expiredAt: '2026-06-14T00:00:00' },
    { status: 'RECEIVED' },
    { status: 'ADMIN_REJECT' },
    // Once approved, the date of the reward holds.
    {
      status: 'APPROVE',
      expiredAt: '2026-06-14T00:00:00',
      GIFT_BOX_REWARD: { receiveExpiredDate: '2026-07-01' },
    },
  ];
  const bought = [
    {
      itemStates: '[{"id":1,"deliveryCode":4}]',
      gifts: [{ cart_detail_id: '1' }, { cart_detail_id: 2, expired: '16/06/2026' }],
    },
    { gifts: [{ cart_detail_id: 3, expired: '14/06/2026' }] },
    { usageStatus: 1, gifts: [{ cart_detail_id: 4 }] },
  ];
  expect(countUsable(boxes, bought, [{ status: 'EXCHANGED' }, { status: 'USED' }])).toBe(5);
  expect(countUsable(undefined, null, {})).toBe(0);
});
