import { useCallback } from 'react';
import { useNewDay } from '@/hooks/useToday';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { CommunityActions } from '@/store/community/CommunitySlice';
import { thunkMyMissions, thunkMyMissionsToday } from '@/store/community/operations';
import { useAppDispatch } from '@/store/hooks';
import { askSteadily } from '@/store/known/askSteadily';
import { afterInteractions } from '@/utils/afterInteractions';

/** What is done, asked for whenever the map comes into view, since missions are done elsewhere, and on a new day. */
export function useMissionProgress() {
  const dispatch = useAppDispatch();
  const loadMine = useCallback(() => askSteadily(thunkMyMissions), []);
  const loadToday = useCallback(() => askSteadily(thunkMyMissionsToday), []);
  useWhileOnTop(() => {
    // Whoever is back on the map has left the task that was waiting for them.
    dispatch(CommunityActions.setPendingCompleteMission(undefined));
    const loads = [loadMine, loadToday].map(afterInteractions);
    return () => loads.forEach((load) => load.cancel());
  });
  const loadBoth = () => {
    loadMine();
    loadToday();
  };
  useNewDay(loadBoth);
  return loadBoth;
}
