import type { RootState } from '@/store/RootState';
import { begunTask } from './begunTask';
import type { CommunityMission } from './records';

/** As much of a mission as its task screens need. */
export type ContestTask = Partial<Pick<CommunityMission, 'missionOrder'>>;

/** Says which of the contest's missions a call belongs to, always as `missionCommunityId`; null for none. */
export type ContestMissionSourceCode = `COMMUNITY_${number | string}` | null;

const named = (number: string | number | undefined): ContestMissionSourceCode =>
  number ? `COMMUNITY_${number}` : null;

/** Of what is sent now: null while no mission waits for it. With `action`, only a mission of that kind counts. */
export function contestMissionSource({ community }: Pick<RootState, 'community'>, action?: string) {
  const begun = action ? begunTask(community, action) : community.pendingCompleteMission;
  return named(begun?.missionId);
}

/** Of what is done on a screen that a mission has opened. */
export const sourceOfMission = (mission: ContestTask | null | undefined) => named(mission?.missionOrder);
