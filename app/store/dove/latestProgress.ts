import { dayOf } from '@/utils/days';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import { daysAfter, today } from '@/utils/vietnamTime';
import type { DoveUserMission } from './DoveSlice';

const doneAt = ({ completedAt }: DoveUserMission) => readDate(completedAt)?.valueOf() ?? 0;

/** The latest last. A mission of several days begins anew when it is done: then the list holds both. */
export const inOrderOfDays = (rows: readonly DoveUserMission[] | undefined) =>
  [...(rows ?? [])].sort((a, b) => doneAt(a) - doneAt(b));

/** How far the user is with a mission now, whatever was done of it before. */
export const latestProgress = (
  rows: readonly DoveUserMission[] | undefined,
  missionId: string | number | undefined,
) => inOrderOfDays(rows?.filter((row) => sameId(row.missionId, missionId))).at(-1);

/** Whether it still counts on a day: what was done then, and the day before unless that was the mission's last. */
export const isGoingOn = (
  { completedAt, isCompleted, V2_DOVE_MISSION }: Omit<DoveUserMission, 'missionId' | 'streak'>,
  day = today(),
) =>
  dayOf(completedAt) === day ||
  (!isCompleted && Number(V2_DOVE_MISSION?.streak) !== 1 && dayOf(completedAt) === daysAfter(day, -1));
