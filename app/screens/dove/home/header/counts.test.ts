import { countUsable } from './useUsableVouchers';
import { weekStatusOf } from '../missions/weekStatus';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-06-15T12:00:00') }));
afterEach(() => jest.useRealTimers());

describe('the days of a check-in streak', () => {
  const TODAY = '2026-06-15T08:00:00';
  const YESTERDAY = '2026-06-14T08:00:00';
  const entry = (date: string) => ({ date, data: 'Happy' });

  it.each([
    ['nothing yet', undefined, 0, 0, 0],
    ['two days, today included', [YESTERDAY, TODAY], 2, 1, 1.5 / 7],
    ['one day, up to yesterday', [YESTERDAY], 1, 1, 0.5 / 7],
  ])('with %s', (_, dates, streak, today, progress) => {
    const row = dates && { streak, completedAt: dates.at(-1), customData: dates.map(entry) };
    const status = weekStatusOf({ streak: 7 }, row);
    expect(status.days.findIndex((day) => day.isToday)).toBe(today);
    expect(status.days.filter((day) => day.done)).toHaveLength(streak);
    expect(status.progress).toBeCloseTo(progress);
  });
});

test('only what can still be used is counted', () => {
  const boxes = [
    { status: 'OPENED', expiredAt: '2026-06-16T00:00:00' },
    { status: 'OPENED', expiredAt: '2026-06-14T00:00:00' },
    { status: 'RECEIVED' },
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
  expect(countUsable(boxes, bought, [{ status: 'EXCHANGED' }, { status: 'USED' }])).toBe(4);
  expect(countUsable(undefined, null, {})).toBe(0);
});
