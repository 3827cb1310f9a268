import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useCommunityMissions, useMyMissionsToday } from '@/store/community/selectors';
import { useHeard } from '@/store/known/useKnown';
import { parseBoolean } from '@/utils/parseBoolean';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';
import { entryOf } from './missionState';

/**
 * A mission that was done elsewhere is announced when the map is in view. Compared is only with what was known in full:
 * the first list since the login is no news.
 */
export function useAnnouncedMissions() {
  const focused = useIsFocused();
  const missions = useCommunityMissions();
  const today = useMyMissionsToday();
  const known = useHeard('community/thunkMyMissionsToday').here;
  const seen = useRef(known ? today : null);

  const check = useEffectEvent(() => {
    if (!known || !today) return;
    const before = seen.current;
    if (before && !focused) return;
    seen.current = today;
    if (!before || today.length <= before.length) return;
    const done = today.find(({ missionId }) => !entryOf(before, missionId));
    if (!done) return;
    const mission = missions.find(({ missionId }) => String(missionId) === String(done.missionId));
    // A quiz has an end of its own.
    if (mission?.missionType === 'MISSION_QUIZ') return;
    const completedAt = readDate(done.completedAt);
    NavigatorUtil.navigate('CommunityDoneMissionScreen', {
      result: parseBoolean(done.isCompleted) || (completedAt !== null && completedAt.valueOf() < serverNow()),
      totalScore: done.point,
      turn: done.turnPromotion,
      mission,
    });
  });
  useEffect(() => check(), [today, known, focused]);
}
