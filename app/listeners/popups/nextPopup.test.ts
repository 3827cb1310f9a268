import { nextPopup } from './nextPopup';

const now = new Date(2026, 11, 23, 11, 0, 30);
const popup = {
  id: 1,
  type: 'app',
  status: 1,
  startDate: '23/12/2026',
  endDate: '23/12/2026',
  startTime: '08:00:00',
  endTime: '11:00:30',
};
/** As the state holds it. */
const shown = (time: string) => `Wed Dec 23 2026 ${time} ${now.toString().split(' ')[5]}`;

test.each([
  ['on its only day, in its last second', {}, true],
  ['on the day after', { endDate: '22/12/2026', startDate: '01/12/2026' }, false],
  ['in a window over midnight', { startTime: '10:00:00', endTime: '02:00:00' }, false],
  ['without a readable day', { startDate: '2026-12-01' }, false],
  ['for a web page', { type: 'web' }, false],
  ['switched off', { status: 0 }, false],
  ['with the text "0"', { status: '0' }, true],
  ['an hour after the last time', { timeOpen: 60, lastShown: shown('10:00:00') }, false],
  ['more than an hour after it', { timeOpen: 60, lastShown: shown('09:59:30') }, true],
  ['once and for all', { timeOpen: -1, lastShown: shown('01:00:00') }, false],
  ['for the first time', { timeOpen: -1 }, true],
  ['without an interval', { lastShown: shown('11:00:00') }, true],
])('a popup %s', (_, more, due) => {
  expect(nextPopup({ 1: { ...popup, ...more } }, now)?.id).toBe(due ? 1 : undefined);
});
