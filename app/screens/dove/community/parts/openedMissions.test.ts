import type { CommunityMission } from '@/store/community/records';
import { contestProgress, readLevels } from './openedMissions';

const NOW = new Date(2026, 11, 23, 20, 0, 0).getTime();
const [PAST, FUTURE] = ['2026-12-01 00:00:00', '2026-12-23 20:00:30'];

/** Ten missions to a level; the first ones say when the levels open. */
const contest = (starts: (string | undefined)[]) =>
  starts.flatMap((startTime, level) =>
    Array.from(
      { length: 10 },
      (_, i) =>
        ({
          missionId: level * 10 + i,
          missionOrder: level * 10 + i + 1,
          level: `LEVEL_${level + 1}`,
          startTime: i ? PAST : startTime,
        }) as CommunityMission,
    ),
  );
const opened = (count: number) => Array.from({ length: 6 }, (_, i) => (i < count ? PAST : FUTURE));

test.each([
  [0, 0, 2],
  [1, 5 / 60, 3],
  [2, 15 / 60, 4],
  [3, 25 / 60, 5],
  [4, 35 / 60, 6],
  [6, 55 / 60, 6],
])('%i open levels fill the bar to %f in %i colours', (count, progress, colours) => {
  const bar = contestProgress(contest(opened(count)), NOW);
  expect([bar.opened, bar.progress, bar.colors.length]).toEqual([count * 10, progress, colours]);
});

test('without missions the bar is empty, and a level without a time stays shut', () => {
  expect(contestProgress([], NOW)).toMatchObject({ opened: 0, progress: 0 });
  expect(contestProgress(contest([undefined]), NOW).opened).toBe(0);
});

test('a level opens with its first mission', () => {
  expect(
    readLevels(contest([PAST, FUTURE]), NOW).map((one) => [one.isOpenedLevel, one.commingLevelDiff]),
  ).toEqual([
    [true, 0],
    [false, 30],
  ]);
});
