import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import type { CommunityRewardHistory } from '@/store/community/records';
import { elapsed } from '@/utils/elapsed';
import { hearServerTime } from '@/utils/serverTime';
import { rewardStartOf, whyEmpty } from './whyEmpty';
import { canTake, memberOffers, schoolOffers } from './offers';
import { receivedRows } from './received';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-06-15T12:00:00') }));
afterEach(() => jest.useRealTimers());

const week = (startTime: string, endTime: string) => ({ startTime, endTime });
const PAST = week('2026-06-01 00:00:00', '2026-06-07 23:59:59');
const NOW = week('2026-06-15 00:00:00', '2026-06-21 23:59:59');
const NEXT = week('2026-06-22 00:00:00', '2026-06-28 23:59:59');

test.each([
  ['its gifts are being handed out', PAST, '2026-06-08 10:00:00', 'notInTop'],
  ['its gifts come tomorrow', PAST, '2026-06-16 10:00:00', 'beforeRewards'],
  ['nobody says when its gifts come', PAST, undefined, null],
  ['it is on', NOW, '2026-06-22 10:00:00', 'notDoneYet'],
  ['it has no times', {} as typeof NOW, undefined, 'notDoneYet'],
  ['it is to come', NEXT, undefined, 'notCome'],
])('a week without gifts: %s', (_, one, start, why) => {
  expect(whyEmpty(one, start)).toBe(why);
});

test('the rewards of a week begin with the first time of the entry that names both its ends', () => {
  const times = [
    { ...week(PAST.startTime, NOW.endTime), rewardTime: ['other'] },
    { ...PAST, rewardTime: ['first', 'last'] },
  ];
  expect(rewardStartOf(PAST, times)).toBe('first');
  expect(rewardStartOf(NEXT, times)).toBeUndefined();
});

test('what is gone or closed can’t be collected, whatever form its numbers have', () => {
  // Before a server has named its time, another day would be left.
  hearServerTime(new Date().toUTCString(), elapsed());
  const row = { rewardHistoryId: 1, rewardId: 2, name: 'A' };
  const rows = [
    { ...row, remainingQuantity: 3 },
    { ...row, remainingQuantity: '0' },
    row,
    { ...row, remainingQuantity: '3', redeemExpirationDate: '2026-06-15 12:00:00' },
    { ...row, remainingQuantity: '3', redeemExpirationDate: '2026-06-15 12:00:01' },
  ];
  expect(memberOffers(rows).map(canTake)).toEqual([true, false, false, false, true]);
  const school = [
    { schoolRewardHistoryId: 5, remainingQuantity: 1, redeemed: '0' },
    { remainingQuantity: 1 },
  ];
  expect(schoolOffers(school)).toMatchObject([{ id: 5, isTaken: false, name: '' }]);
});

test('the history joins rewards and gifts under the days that are named first', () => {
  const reward = (rewardHistoryId: number, createdAt: string, more: object = {}) =>
    ({ rewardHistoryId, createdAt, ...more }) as CommunityRewardHistory;
  const gift = (id: number, promotionCode: string, more: object) =>
    ({ id, promotionCode, GIFT_BOX_REWARD: { name: 'G' }, ...more }) as GiftBoxTransaction;
  const rewards = [
    reward(1, '2026-06-10 08:00:00', { expirationDate: '2026-07-01 00:00:00' }),
    reward(2, '2026-06-12 08:00:00', {
      VELKOR_COMMUNITY_REWARD: { name: 'C', source: 'SNB', voucherExpirationDate: '08/02/2027' },
    }),
  ];
  const gifts = [
    gift(3, 'VIZ', {
      createdAt: '2026-06-14T08:00:00',
      status: 'WAITING_VERIFY',
      expiredAt: '2026-06-20T00:00:00',
    }),
    gift(4, 'VIZ', { createdAt: '2026-06-10T09:00:00' }),
    gift(5, 'OTHER', { createdAt: '2026-06-10T09:00:00' }),
  ];
  const rows = receivedRows(rewards, gifts, ['VIZ']);
  expect(rows.map(({ id, day, until, opens }) => [id, day, until, opens])).toEqual([
    [1, '10/06/2026', '01/07/2026', undefined],
    [4, '10/06/2026', undefined, 'gift'],
    [2, '12/06/2026', '08/02/2027', 'coupon'],
    [3, '14/06/2026', '20/06/2026', 'gift'],
  ]);
  expect(receivedRows([], gifts, undefined)).toEqual([]);
  expect(receivedRows([], gifts, 'VIZ,TET')).toHaveLength(2);
});
