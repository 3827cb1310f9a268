import { dayOf } from '@/utils/days';
import { today } from '@/utils/vietnamTime';
import type { DoveState } from './DoveSlice';
import { latestProgress } from './latestProgress';

/**
 * Whether a mission counts as done: a step of the journey once for all, any other today. It counts before the server
 * has agreed, and no longer after a refusal: ask in the moment in which its reward opens. `day`: when it has.
 */
export function isMissionDone({ missions, userMissions }: DoveState, missionAction: string, day = today()) {
  const mission = missions?.find((one) => one.missionAction === missionAction);
  const progress = mission && latestProgress(userMissions, mission.missionId);
  if (!progress) return false;
  return (
    dayOf(progress.completedAt) >= day || (mission.missionType === 'JOURNEY' && Boolean(progress.isCompleted))
  );
}
