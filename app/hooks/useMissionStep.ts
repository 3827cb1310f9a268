import { useRef } from 'react';
import { appBridge } from '@/services/appBridge';
import { setPendingCompleteMission, type JourneyMission } from '@/store/dove/DoveSlice';
import { isMissionDone } from '@/store/dove/isMissionDone';
import { thunkCompleteMission } from '@/store/dove/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/RootState';
import { useLaterMove } from './useLaterMove';

/** The mission that a screen of the journey is about, and the two ways in which it gets done. */
export function useMissionStep(missionAction: string) {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const done = useRef(false);
  const find = ({ dove }: RootState): JourneyMission | undefined =>
    dove.missions?.find((one) => one.missionAction === missionAction);
  const mission = useAppSelector(find);

  /** True when the season has the mission: it counts at once, however often this is called. */
  const count = (customData?: unknown): boolean => {
    const known = dispatch((_, getState) => find(getState()));
    if (known && !done.current) {
      done.current = true;
      void dispatch(thunkCompleteMission({ missionId: known.missionId, customData }));
    }
    return Boolean(known);
  };

  return {
    mission,
    /** Before the user is sent to the feature that does the mission: that feature, or the server, completes it. */
    handOn: () => void dispatch(setPendingCompleteMission(missionAction)),
    /** Done here, while the screen still has something to show: it counts for who leaves now, too. */
    count,
    /**
     * Done here: it counts at once, and its reward takes the place of this screen. A second press changes nothing. A
     * mission that the season doesn't have can't be completed: then it answers false.
     */
    complete(customData?: unknown): boolean {
      if (!count(customData)) return false;
      later(() => {
        // Refused while the user was elsewhere: it can be done again.
        done.current = dispatch((_, getState) => isMissionDone(getState().dove, missionAction));
        if (done.current)
          appBridge.NavigatorUtil?.replace('DoveCompleteMissionScreen', { missionAction, isClaimed: true });
      });
      return true;
    },
  };
}
