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
import { useAppDispatch } from '@/store/hooks';
import { afterInteractions } from '@/utils/afterInteractions';

const FIRST_PAGE = { page: 0, limit: 10 };

/**
 * What the contest's screens read from the store: all of it on opening, what may have changed on each return. Only while
 * this route is in view.
 */
export function useMemberLoads(route: string) {
  const dispatch = useAppDispatch();
  const load = useCallback(
    (all: boolean) => {
      if (all) void dispatch(thunkGetRewards(undefined));
      void dispatch(thunkGetMissions());
      void dispatch(thunkGetNotifications(FIRST_PAGE));
      void dispatch(thunkMyCommunity());
      if (all) void dispatch(thunkMyMissions());
      if (all) void dispatch(thunkMyMissionsToday());
      void dispatch(thunkCommunityConfig());
      void dispatch(thunkGetGiveAway());
      void dispatch(thunkRewardDoublePoint());
    },
    [dispatch],
  );
  const opened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (GlobalSettings.activeScreen !== route) return undefined;
      const task = afterInteractions(() => {
        load(!opened.current);
        opened.current = true;
      });
      return () => task.cancel();
    }, [load, route]),
  );
  return useCallback(() => load(true), [load]);
}
