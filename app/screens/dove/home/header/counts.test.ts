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
