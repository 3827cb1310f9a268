import { stepFor } from './FeeChart';
import { totalOf } from './totalOf';
import { asDuration, asVolume } from './usageTexts';

it.each([
  [undefined, '00:00'],
  [59, '00:59'],
  ['3600', '01:00:00'],
  [3725, '01:02:05'],
  [90_000, '25:00:00'],
])('writes a call of %s seconds as %s', (seconds, text) => expect(asDuration(seconds)).toBe(text));

it('counts a thousand kilobytes as a megabyte', () => expect(asVolume(1536)).toBe('1.54 MB'));

it('adds up what a bill names, the subscription too', () =>
  expect(totalOf({ call: 1000, vas: '500' as never, subscription_fee: 20, data: null as never })).toBe(1520));

it.each([
  [0, 10_000],
  [188_000, 40_000],
  [200_000, 40_000],
  [1_000_001, 300_000],
])('divides an axis up to %s by %s', (highest, step) => expect(stepFor(highest)).toBe(step));
