import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import {
  thunkCommunityConfig,
  thunkGetGiveAway,
  thunkGetMissions,
  thunkGetNotifications,
  thunkGetRewards,
  thunkMyCommunity,
  thunkMyMissions,
  thunkMyMissionsToday,
  thunkRewardDoublePoint,
} from '@/store/community/operations';
import { useSteadyLoad } from '@/store/useSteadyLoad';
import { afterInteractions } from '@/utils/afterInteractions';

const FIRST_PAGE = { page: 0, limit: 10 };

/**
 * What the contest's screens read from the store: all of it on opening, what may have changed on each return. Only while
 * this route is in view.
 */
export function useMemberLoads(route: string) {
  const load = useSteadyLoad();
  const loadAll = useCallback(
    (all: boolean) => {
      if (all) load(thunkGetRewards);
      load(thunkGetMissions);
      load(thunkGetNotifications, FIRST_PAGE);
      load(thunkMyCommunity);
      if (all) load(thunkMyMissions);
      if (all) load(thunkMyMissionsToday);
      load(thunkCommunityConfig);
      load(thunkGetGiveAway);
      load(thunkRewardDoublePoint);
    },
    [load],
  );
  const opened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (GlobalSettings.activeScreen !== route) return undefined;
      const task = afterInteractions(() => {
        loadAll(!opened.current);
        opened.current = true;
      });
      return () => task.cancel();
    }, [loadAll, route]),
  );
  return useCallback(() => loadAll(true), [loadAll]);
}
