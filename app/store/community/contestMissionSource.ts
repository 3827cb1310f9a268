import type { RootState } from '@/store/RootState';

/**
 * Names the contest mission that what is sent now belongs to; null while none waits for it. With `action`, only a
 * mission of that kind counts.
 */
export function contestMissionSource({ community }: Pick<RootState, 'community'>, action?: string) {
  const { missionId, actionCode } = community.pendingCompleteMission ?? {};
  return missionId && (!action || actionCode === action) ? `COMMUNITY_${missionId}` : null;
}
