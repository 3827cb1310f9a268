import type { RootState } from '@/store/RootState';

/** Names the contest mission that what is sent now belongs to; null while none waits for it. */
export function contestMissionSource({ community }: Pick<RootState, 'community'>) {
  const missionId = community.pendingCompleteMission?.missionId;
  return missionId ? `COMMUNITY_${missionId}` : null;
}
