import dayjs from 'dayjs';
import { DoveSlice, type DoveState } from '../DoveSlice';
import { advanceMission } from './missions';

const midnight = dayjs('2026-06-15T00:00:00');

/** The streaks of a mission of three days after it was done at five past midnight. */
function streaksAfter(row?: { streak: number; completedAt: dayjs.Dayjs; isCompleted?: number }) {
  const state = {
    ...DoveSlice.getInitialState(),
    missions: [{ missionId: 1, missionType: 'DAILY', streak: 3 }],
    userMissions: row ? [{ missionId: '1', isCompleted: 0, ...row }] : [],
  } as unknown as DoveState;
  advanceMission(state, { missionId: 1 });
  return state.userMissions?.map(({ streak, isCompleted }) => [streak, Boolean(isCompleted)]);
}

beforeEach(() => jest.useFakeTimers({ now: midnight.add(5, 'minute').toDate() }));
afterEach(() => jest.useRealTimers());

test.each([
  ['never', undefined, [[1, false]]],
  ['ten minutes ago, yesterday', { streak: 1, completedAt: midnight.subtract(5, 'minute') }, [[2, false]]],
  ['yesterday for the second time', { streak: 2, completedAt: midnight.subtract(23, 'hour') }, [[3, true]]],
  [
    'yesterday to the end',
    { streak: 3, completedAt: midnight.subtract(9, 'hour'), isCompleted: 1 },
    [
      [3, true],
      [1, false],
    ],
  ],
  [
    'the day before yesterday',
    { streak: 1, completedAt: midnight.subtract(25, 'hour') },
    [
      [1, false],
      [1, false],
    ],
  ],
])('a mission last done %s', (_, row, expected) => expect(streaksAfter(row)).toEqual(expected));
