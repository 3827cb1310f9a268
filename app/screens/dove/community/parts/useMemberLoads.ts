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
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { askSteadily } from '@/store/known/askSteadily';
import { afterInteractions } from '@/utils/afterInteractions';

const FIRST_PAGE = { page: 0, limit: 10 };

/**
 * What the contest's screens read from the store: all of it on opening, what may have changed on each return. Only while
 * this route is in view.
 */
export function useMemberLoads(route: string) {
  const loadAll = useCallback((all: boolean) => {
    if (all) askSteadily(thunkGetRewards);
    askSteadily(thunkGetMissions);
    askSteadily(thunkGetNotifications, FIRST_PAGE);
    askSteadily(thunkMyCommunity);
    if (all) askSteadily(thunkMyMissions);
    if (all) askSteadily(thunkMyMissionsToday);
    askSteadily(thunkCommunityConfig);
    askSteadily(thunkGetGiveAway);
    askSteadily(thunkRewardDoublePoint);
  }, []);
  const opened = useRef(false);
  useWhileOnTop(() => {
    if (GlobalSettings.activeScreen !== route) return undefined;
    const task = afterInteractions(() => {
      loadAll(!opened.current);
      opened.current = true;
    });
    return () => task.cancel();
  }, [route]);
  return useCallback(() => loadAll(true), [loadAll]);
}
