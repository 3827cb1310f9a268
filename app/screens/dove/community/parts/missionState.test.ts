import type { CommunityMission, CommunityUserMission } from '@/store/community/records';
import { levelProgress, missionState, nextChange } from './missionState';

const NOW = new Date(2026, 11, 23, 20, 0, 0).getTime();
const first = {
  missionId: 1,
  missionOrder: 11,
  level: 'LEVEL_2',
  startTime: '2026-12-20 00:00:00',
  endTime: '2026-12-27 00:00:00',
} as CommunityMission;
const mission = { ...first, missionId: 2, missionOrder: 12, streak: 1 };
const daily = { ...mission, streak: -1 };
const done = (...ids: (number | string)[]) => ids.map((missionId) => ({ missionId }) as CommunityUserMission);

type Case = [
  name: string,
  mission: CommunityMission,
  mine: (number | string)[],
  today: (number | string)[],
  expected: { playable: boolean; locked: boolean; isRepeat: boolean },
];
const free = { playable: true, locked: false, isRepeat: false };
const again = { playable: true, locked: false, isRepeat: true };
const over = { playable: false, locked: false, isRepeat: true };
const shut = { playable: false, locked: true, isRepeat: false };

test.each<Case>([
  ['new', mission, [], [], free],
  ['done once', mission, ['2'], [], over],
  ['done today, though the long list does not know it yet', mission, [], [2], { ...free, playable: false }],
  ['a daily one, done yesterday', daily, [2], [], again],
  ['a daily one, done today', daily, [2], [2], over],
  ['not begun', { ...mission, startTime: '2026-12-23 20:00:01' }, [], [], shut],
  ['after its end', { ...mission, endTime: '2026-12-23 19:59:59' }, [], [], shut],
  ['after another one that is missing', { ...mission, requireMission: [1, 9] }, [1], [9], shut],
  ['after others that are done', { ...mission, requireMission: [1, 9] }, ['1', 9], [], free],
])('a mission: %s', (_, one, mine, today, expected) => {
  expect(missionState(one, first, done(...mine), done(...today), NOW)).toMatchObject(expected);
});

test('what is over is locked, and a daily one that was done still speaks of tomorrow', () => {
  const over = { ...first, endTime: '2026-12-23 19:00:00' };
  const state = (one: CommunityMission, mine: number[]) => missionState(one, over, done(...mine), [], NOW).is;
  expect([state(daily, []), state(daily, [2]), state(mission, [2])]).toEqual(['locked', 'tomorrow', 'done']);
});

test('the first mission of a level locks the others', () => {
  const closed = { ...first, endTime: '2026-12-23 19:00:00' };
  const open = { ...mission, endTime: '2027-01-01 00:00:00' };
  expect(missionState(open, closed, [], [], NOW).locked).toBe(true);
});

test('the track of a level reaches to its furthest mission', () => {
  const missions = Array.from({ length: 10 }, (_, i) => ({ ...first, missionId: i, missionOrder: 11 + i }));
  expect(levelProgress(missions, done(0, 1, 4, 99))).toBe(0.5);
  expect(levelProgress(missions, done(99))).toBe(0);
});

test('the map looks again when the next mission opens or closes', () => {
  expect(nextChange([first, { ...mission, startTime: '2026-12-24 00:00:00' }], NOW)).toBe(
    new Date(2026, 11, 24).getTime(),
  );
  expect(nextChange([], NOW)).toBe(Infinity);
});
