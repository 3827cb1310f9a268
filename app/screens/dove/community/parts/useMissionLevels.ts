import { useEffect, useMemo, useState } from 'react';
import type { CommunityMission } from '@/store/community/records';
import { serverNow } from '@/utils/serverTime';
import { nextChange } from './missionState';
import { readLevels } from './openedMissions';

/** No timer reaches further. */
const FAR = 2 ** 31 - 1;

/** Levels open when the missions are loaded, their missions by the clock, also while the map is in view. */
export function useMissionLevels(missions: CommunityMission[]) {
  const levels = useMemo(() => readLevels(missions), [missions]);
  const [now, setNow] = useState(() => serverNow());
  useEffect(() => {
    const left = nextChange(missions, now) - serverNow();
    if (left > FAR) return undefined;
    const timer = setTimeout(() => setNow(serverNow()), Math.max(0, left) + 1);
    return () => clearTimeout(timer);
  }, [missions, now]);
  return { levels, now };
}
