import dayjs from 'dayjs';
import {
  canEndOn,
  hasPassedSince,
  nextHour,
  wholeDays,
  withClock,
  withDay,
  type EventTimes,
} from './eventTimes';

const on = (day: number, time: string) => `2026-12-${String(day).padStart(2, '0')} ${time}:00`;
const times = (start: string, end: string): EventTimes => ({
  startTime: on(24, start),
  endTime: on(24, end),
});
const day = (date: number) => dayjs(new Date(2026, 11, date));

beforeAll(() => void jest.useFakeTimers({ now: new Date(2026, 11, 23, 20) }));
afterAll(() => void jest.useRealTimers());

it.each([
  ['startTime', 'hour', 17, times('17:00', '18:00')],
  ['startTime', 'hour', 16, times('16:00', '16:00')],
  ['endTime', 'hour', 14, times('13:00', '14:00')],
  ['endTime', 'hour', 15, times('15:00', '15:00')],
  ['endTime', 'minute', 30, times('15:00', '16:30')],
] as const)('keeps start and end in order when the %s takes %s %i', (which, unit, value, expected) => {
  expect(withClock(times('15:00', '16:00'), which, unit, value)).toEqual(expected);
});

it('keeps the time of day when the day changes', () => {
  const late = withDay(times('15:00', '16:00'), 'startTime', day(26));
  expect(late).toEqual({ startTime: on(26, '15:00'), endTime: on(26, '16:00') });
  expect(withDay(late, 'endTime', day(28)).endTime).toBe(on(28, '16:00'));
});

it('ends neither in the past nor before it begins', () => {
  const early = { startTime: on(20, '08:00'), endTime: on(24, '09:00') };
  expect([22, 23, 24].map((date) => canEndOn(early, day(date)))).toEqual([false, false, true]);
  expect(canEndOn(times('15:00', '16:00'), day(23))).toBe(false);
});

it('covers whole days; a later start then ends after an hour', () => {
  const whole = wholeDays({ startTime: on(24, '10:30'), endTime: on(26, '12:00') });
  expect(whole).toEqual({ startTime: on(24, '00:00'), endTime: '2026-12-26 23:59:59' });
  expect(withDay(whole, 'startTime', day(28))).toEqual({
    startTime: on(28, '00:00'),
    endTime: on(28, '01:00'),
  });
});

it.each([
  ['an hour that has passed since it was chosen', on(23, '19:00'), on(23, '19:30'), true],
  ['one that is still to come', on(23, '19:00'), on(23, '20:30'), false],
  ['one that was chosen when it lay in the past', on(23, '19:00'), on(23, '18:00'), false],
])('tells %s', (_, at, startTime, expected) => {
  expect(hasPassedSince(dayjs(at).valueOf(), { startTime, endTime: startTime })).toBe(expected);
});

it('begins with the next full hour', () => {
  expect(nextHour()).toEqual({ startTime: on(23, '21:00'), endTime: on(23, '22:00') });
  jest.setSystemTime(new Date(2026, 11, 23, 23, 20));
  expect(nextHour().startTime).toBe(on(24, '00:00'));
});
