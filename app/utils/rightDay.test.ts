import { away } from '../../tests/away';
import { travelHome, travelTo } from '../../tests/zone';
import { contractFields } from '@/screens/dove/activation/parts/documents';
import { asText, momentOf, withClock } from '@/screens/dove/clan/eventTimes';
import { currentWeekIndex } from '@/screens/dove/community/parts/weeks';
import { lostAt } from '@/screens/dove/pako/pet/streak';
import { lastTwoMonths } from '@/screens/dove/transaction/parts/dateRange';
import { isClosed } from '@/screens/dove/voucher/parts/isClosed';
import { isPast, readDeadline } from '@/shared/vouchers/giftBox';
import { voucherStateOf } from '@/shared/vouchers/voucherState';
import type { ActivationSubscriberState } from '@/store/activation/ActivationSubscriberSlice';
import { isToday, isYesterday } from './days';
import { elapsed } from './elapsed';
import { formatTime } from './formatTime';
import { humanizeTimeAgo } from './humanizeTimeAgo';
import { hearServerTime, serverNow } from './serverTime';
import { today, vietnamNow } from './vietnamTime';

/** Half past midnight in Vietnam, on New Year's Day: a Friday. Everywhere west of it, it is still last year. */
const NOW = Date.parse('2026-12-31T17:30:00Z');
const MINUTE = 60_000;

const weeks = [
  { startTime: '2026-12-25 00:00:00', endTime: '2026-12-31 23:59:59' },
  { startTime: '2027-01-01 00:00:00', endTime: '2027-01-07 23:59:59' },
];
const held = { contactPhone: '', email: '' } as ActivationSubscriberState;

/** What each place reads; the zone and the clock of the phone change nothing of it. */
const readings: [what: string, read: () => unknown, right: unknown][] = [
  ['now', () => Math.floor(serverNow() / 1000), NOW / 1000],
  ['a time that is stored or sent', vietnamNow, '2027-01-01 00:30:00'],
  ['the day', today, '2027-01-01'],
  ['a mood of an hour ago', () => isYesterday('2026-12-31T16:30:00.000Z'), true],
  ['a mood of a moment ago', () => isToday('2026-12-31T17:29:00.000Z'), true],
  ['a message of a moment ago', () => humanizeTimeAgo('2027-01-01 00:29:57'), 'vài giây trước'],
  ['a prize with half an hour left', () => isPast(readDeadline('2027-01-01 01:00:00')), false],
  ['a prize that ended at midnight', () => isPast(readDeadline('01/01/2027 00:00:00')), true],
  ['a prize until today', () => isPast(readDeadline('2027-01-01')), false],
  [
    'a voucher until yesterday',
    () => voucherStateOf(null, { cart_detail_id: 1, expired: '31/12/2026' }),
    'expired',
  ],
  ['a check-in until one', () => isClosed('0100 - 01/01/2027'), false],
  ['a check-in until midnight', () => isClosed('0000 - 01/01/2027'), true],
  ['the week', () => currentWeekIndex(weeks), 1],
  ['the months of a history', lastTwoMonths, { from: '2026-11-01', to: '2027-01-01' }],
  ['the date of a contract', () => contractFields({}, held, '').ngay_hoa_mang, '01/01/2027'],
  ['a birthday', () => formatTime('2004-08-15', 'DD/MM/YYYY'), '15/08/2004'],
  ['the end of an offer', () => formatTime('2026-12-31 23:59:59', 'DD/MM/YYYY'), '31/12/2026'],
  [
    'a meeting that is opened and stored again',
    () => asText(momentOf('2027-01-02 19:30:00')),
    '2027-01-02 19:30:00',
  ],
  [
    'a meeting that is moved by half an hour',
    () =>
      withClock({ startTime: weeks[1].startTime, endTime: weeks[1].endTime }, 'startTime', 'minute', 30)
        .startTime,
    '2027-01-01 00:30:00',
  ],
  [
    'the loss of a pet',
    () => lostAt({ lastTiredTime: '2026-12-31T16:00:00.000Z' }),
    Date.parse('2027-01-01T17:00:00Z'),
  ],
];

afterEach(() => {
  jest.useRealTimers();
  travelHome();
});

describe.each(['Asia/Ho_Chi_Minh', 'Asia/Tokyo', 'Europe/Berlin', 'America/Los_Angeles'])('in %s', (zone) => {
  test.each([
    ['right', 0],
    ['a day fast', 24 * 60 * MINUTE],
    ['ten minutes slow', -10 * MINUTE],
  ])('with a clock that is %s', (_, wrong) => {
    travelTo(zone);
    jest.useFakeTimers({ now: NOW + wrong });
    hearServerTime(new Date(NOW).toUTCString(), elapsed());
    expect(Object.fromEntries(readings.map(([what, read]) => [what, read()]))).toEqual(
      Object.fromEntries(readings.map(([what, , right]) => [what, right])),
    );
  });
});

test('the hour of a message is told where its reader is', () => {
  travelTo('Asia/Tokyo');
  expect(formatTime('2026-12-31 23:30:00')).toBe('01:30 01/01/2027');
});

describe('the servers’ time', () => {
  let from: number;
  beforeEach(() => {
    jest.useFakeTimers({ now: NOW });
    hearServerTime(new Date(NOW).toUTCString(), elapsed());
    from = serverNow();
  });

  test.each([-60, 60])('goes on by what has passed when the clock is set by %i minutes', (minutes) => {
    jest.setSystemTime(NOW + minutes * MINUTE);
    jest.advanceTimersByTime(5000);
    expect(serverNow()).toBe(from + 5000);
  });

  test('counts what the phone has slept, from the first moment on, and no clock that is set back meanwhile', () => {
    away(() => {
      jest.setSystemTime(NOW + 30 * MINUTE);
      expect(serverNow()).toBe(from + 30 * MINUTE);
    });
    expect(serverNow()).toBe(from + 30 * MINUTE);
    away(() => {
      jest.setSystemTime(NOW);
      jest.advanceTimersByTime(5000);
    });
    expect(serverNow()).toBe(from + 30 * MINUTE + 5000);
  });

  test('counts also what the phone sleeps after a push has started the app', () => {
    let started: typeof import('./serverTime') | undefined;
    away(() => {
      jest.isolateModules(() => {
        started = jest.requireActual('./serverTime');
      });
      started?.hearServerTime(new Date(NOW).toUTCString(), elapsed());
      from = started!.serverNow();
      jest.setSystemTime(NOW + 30 * MINUTE);
    });
    expect(started?.serverNow()).toBe(from + 30 * MINUTE);
  });

  test('isn’t moved by a reply that fits, nor further than a slow one demands, nor by what is no time', () => {
    const asked = elapsed();
    jest.advanceTimersByTime(4400);
    // Written at some time between the question and now, in whole seconds.
    hearServerTime(new Date(NOW + 2000).toUTCString(), asked);
    expect(serverNow()).toBe(from + 4400);
    hearServerTime(new Date(NOW + 9000).toUTCString(), asked);
    expect(serverNow()).toBe(NOW + 9000);
    for (const text of [undefined, '', 'soon']) hearServerTime(text, asked);
    expect(serverNow()).toBe(NOW + 9000);
  });
});
