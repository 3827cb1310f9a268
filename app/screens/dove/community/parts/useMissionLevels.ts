import { useEffect, useMemo, useState } from 'react';
import { useNewDay } from '@/hooks/useToday';
import type { CommunityMission } from '@/store/community/records';
import { serverNow } from '@/utils/serverTime';
import { nextChange } from './missionState';
import { readLevels } from './openedMissions';

/** No timer reaches further. */
const FAR = 2 ** 31 - 1;

/** Levels and missions open and close by the clock, also while the map is in view. */
export function useMissionLevels(missions: CommunityMission[]) {
  const [now, setNow] = useState(() => serverNow());
  // The missions may have come after that moment: their countdown begins when it is drawn.
  const levels = useMemo(() => readLevels(missions, Math.max(now, serverNow())), [missions, now]);
  // What can be played again tomorrow depends on the day.
  useNewDay(() => setNow(serverNow()));
  useEffect(() => {
    const left = nextChange(missions, now) - serverNow();
    if (left > FAR) return undefined;
    const timer = setTimeout(() => setNow(serverNow()), Math.max(0, left) + 1);
    return () => clearTimeout(timer);
  }, [missions, now]);
  return { levels, now };
}
