import { elapsed } from './elapsed';

afterEach(() => jest.useRealTimers());

test('goes on by what has passed, however the clock is set meanwhile', () => {
  jest.useFakeTimers({ now: new Date('2026-12-24T10:00:00Z') });
  const from = elapsed();
  jest.setSystemTime(new Date('2026-12-23T10:00:00Z'));
  jest.advanceTimersByTime(2500);
  expect(elapsed() - from).toBe(2500);
});
