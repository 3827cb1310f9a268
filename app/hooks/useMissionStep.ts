import { useRef } from 'react';
import { appBridge } from '@/services/appBridge';
import { setPendingCompleteMission } from '@/store/dove/DoveSlice';
import { thunkCompleteMission } from '@/store/dove/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLaterMove } from './useLaterMove';

/** The mission that a screen of the journey is about, and the two ways in which it gets done. */
export function useMissionStep(missionAction: string) {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const done = useRef(false);
  const mission = useAppSelector(({ dove }) =>
    dove.missions.find((one) => one.missionAction === missionAction),
  );

  return {
    mission,
    /** Before the user is sent to the feature that does the mission: that feature, or the server, completes it. */
    handOn: () => void dispatch(setPendingCompleteMission(missionAction)),
    /**
     * Done here: it counts at once, and its reward takes the place of this screen. A mission that the season doesn't
     * have can't be completed, and a second press changes nothing.
     */
    complete(customData?: unknown) {
      if (!mission || done.current) return;
      done.current = true;
      void dispatch(thunkCompleteMission({ missionId: mission.missionId, customData }));
      later(() => appBridge.NavigatorUtil?.replace('DoveCompleteMissionScreen', { missionAction }));
    },
  };
}
