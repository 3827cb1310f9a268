import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import type { LoyaltyGift } from '@/store/loyalty/LoyaltySlice';
import { elapsed } from '@/utils/elapsed';
import { hearServerTime } from '@/utils/serverTime';
import { canExchange, readQuantity } from './parts/exchangeGift';
import { isClosed } from './parts/isClosed';
import { laidOver } from './parts/laidOver';
import { giftLabel, showsGift, TABS } from './parts/myVoucherRules';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-06-15T12:00:00') }));
afterEach(() => jest.useRealTimers());

test('only whole numbers from 1 on are quantities', () => {
  expect(['3', ' 12 ', '-1', '1.5', '1e3', '', '0', 'hai'].map(readQuantity)).toEqual([
    3, 12, 0, 0, 0, 0, 0, 0,
  ]);
});

const gift = { giftId: 1, stock: 1, quantity: 40, point: 300 } satisfies LoyaltyGift;
test.each([
  ['as many as the balance allows', gift, 3, 900, true],
  ['one more than that', gift, 4, 1199, false],
  ['more than one exchange may hold', gift, 31, 99_999, false],
  ['more than there are', { ...gift, quantity: 5 }, 6, 99_999, false],
  ['nothing', gift, 0, 900, false],
  ['what is not on offer', { ...gift, stock: 0 }, 1, 900, false],
  ['before the balance is known', gift, 1, undefined, false],
])('exchanging %s', (_, wanted, quantity, balance, can) => {
  expect(canExchange(wanted, quantity, balance)).toBe(can);
});

test('a newer record counts where it says something, also nothing', () => {
  const older = { title: 'A', note: 'old', brand: { title: 'B', image: 'b' }, tags: ['t'] };
  expect(laidOver<object>(older, { title: null, note: '', brand: { image: 'c' } })).toEqual({
    title: null,
    note: '',
    brand: { title: 'B', image: 'c' },
    tags: ['t'],
  });
  expect(laidOver(undefined, { title: 'new' })).toEqual({ title: 'new' });
});

test('a shop that has closed goes, and a new one lies where it lies', () => {
  const older = { offices: [{ address: 'A', latitude: 10 }, { address: 'B' }] };
  const newer = { offices: [{ address: 'C' }] };
  expect(laidOver<object>(older, newer)).toEqual(newer);
});

const hours = (count: number) => new Date(Date.now() + count * 3_600_000).toISOString();
const won = (status: string, left?: number, collect?: number): GiftBoxTransaction => ({
  id: 1,
  promotionCode: 'A',
  status,
  expiredAt: left === undefined ? undefined : hours(left),
  GIFT_BOX_REWARD: { name: 'Loa', receiveExpiredDate: collect === undefined ? undefined : hours(collect) },
});

test.each([
  ['waits for a proof, two days', () => won('WAITING_VERIFY', 48), ['all']],
  ['waits for a proof, ten hours', () => won('WAITING_VERIFY', 10), ['all', 'expiring']],
  ['is to be collected within ten hours', () => won('APPROVE', 900, 10), ['all', 'expiring', 'usable']],
  ['was collected', () => won('RECEIVED', 10), ['all', 'used']],
  ['went back', () => won('EXPIRED', -1), ['all', 'expired']],
  ['went back without a deadline', () => won('EXPIRED'), ['all']],
])('a won gift that %s', (_, make, tabs) => {
  expect(TABS.map(([key]) => key).filter((tab) => showsGift(make(), tab))).toEqual(tabs);
});

test('a label counts down to the last minute', () => {
  expect([27 + 5 / 60, 3, 0.75, 0.005, -25].map((left) => giftLabel(won('WAITING_VERIFY', left)))).toEqual([
    'Hạn xác minh còn 27 giờ 5 phút',
    'Hạn xác minh còn 3 giờ ',
    'Hạn xác minh còn  45 phút',
    'Chờ xác minh',
    'Chờ xác minh',
  ]);
});

test('check-in closes at its minute, and never without one that can be read', () => {
  // Before a server has named its time, another day would be left.
  hearServerTime(new Date().toUTCString(), elapsed());
  expect(['1200 - 15/06/2026', '1201 - 15/06/2026', '15/06/2020', undefined].map(isClosed)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});
