import { rankText } from './RankItem';
import { raceStatus } from './raceStatus';

test.each([
  [0, '1', '1'],
  [998, '999', '999'],
  [999, '1000', '1000'],
  [1000, '1001', '999+'],
  [undefined, '-', '-'],
])('place %s reads %s, and %s in a race', (place, plain, race) => {
  expect([rankText(place, false), rankText(place, true)]).toEqual([plain, race]);
});

const at = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute);
const race = { startTime: at(10, 8).toISOString(), endTime: at(12, 8, 15).toISOString() };
const interval = { start: at(10, 8).toISOString(), end: at(11, 8).toISOString() };
test.each([
  [at(8, 20), 'Còn 1 ngày để tham gia giải đấu'],
  [at(9, 22), 'Còn 0 ngày để tham gia giải đấu'],
  [at(10, 8), ''],
  [at(10, 9), '10/05/2026 - 11/05/2026'],
  [at(12, 20), 'Giải đấu đã kết thúc vào 08:15 hôm nay'],
  [at(13, 1), 'Giải đấu đã kết thúc vào 12/05/2026'],
])('at %s a race says "%s"', (now, text) => expect(raceStatus(race, interval, now.getTime())).toBe(text));

test('a race without the dates of its interval says nothing yet', () => {
  expect(raceStatus(race, {}, at(10, 9).getTime())).toBe('');
  expect(raceStatus(undefined, interval, at(10, 9).getTime())).toBe('');
});
