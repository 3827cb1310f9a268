import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { askSteadily } from '@/store/known/askSteadily';
import { setPendingCompleteMission } from '@/store/dove/DoveSlice';
import { thunkGetUserMission } from '@/store/dove/operations';
import { useJourneyMissions } from '@/store/dove/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { reportNothing, sendReport } from './nextReport';

/** The server may have counted a mission while the user was elsewhere: the map asks whenever it comes into view. */
export function useFreshProgress() {
  useWhileOnTop(() => {
    askSteadily(thunkGetUserMission);
    sendReport();
  });
}

/** A map that opens begins anew: nothing is pending, and the server hears that nothing is being played. */
export function useCleanStart() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setPendingCompleteMission());
    reportNothing();
  }, [dispatch]);
}

/**
 * Opens the reward of the mission counted last when `isDue` says so of the counts before and now. Compared is only what
 * was seen in full: the first complete view is no news. A reward that its own step has shown isn't shown again.
 */
export function useNewRewards(isDue: (before: number, now: number) => boolean) {
  const focused = useIsFocused();
  const { journeyMissions, finished } = useJourneyMissions();
  const known = useKnown(thunkGetUserMission).here && journeyMissions.length > 0;
  const rewarded = useAppSelector(({ dove }) => dove.rewarded);
  const journey = journeyMissions.map(({ missionId }) => missionId).join();
  const seen = useRef<{ journey: string; finished: number } | null>(null);

  const check = useEffectEvent(() => {
    if (!known || (!focused && seen.current)) return;
    const before = seen.current;
    seen.current = { journey, finished };
    if (!focused || before?.journey !== journey || !isDue(before.finished, finished)) return;
    const missionAction = journeyMissions[finished - 1]?.missionAction;
    if (missionAction && !rewarded.includes(missionAction))
      NavigatorUtil.navigate('DoveCompleteMissionScreen', { missionAction });
  });
  useEffect(() => check(), [known, focused, journey, finished]);
}
