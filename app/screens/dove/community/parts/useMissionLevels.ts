import { useEffect, useMemo, useState } from 'react';
import type { CommunityMission } from '@/store/community/records';
import { nextChange } from './missionState';
import { readLevels } from './openedMissions';

/** No timer reaches further. */
const FAR = 2 ** 31 - 1;

/** Levels open when the missions are loaded, their missions by the clock. */
export function useMissionLevels(missions: CommunityMission[]) {
  const levels = useMemo(() => readLevels(missions), [missions]);
  const [now, setNow] = useState(() => Date.now());
  useEffect(() => {
    const left = nextChange(missions, now) - Date.now();
    if (left > FAR) return undefined;
    const timer = setTimeout(() => setNow(Date.now()), Math.max(0, left) + 1);
    return () => clearTimeout(timer);
  }, [missions, now]);
  return { levels, now };
}
