import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useLogged } from '@/store/account/selectors';
import {
  thunkCommunityConfig,
  thunkGetMissions,
  thunkGetRankSchool,
  thunkGetRewards,
  thunkMyCommunity,
} from '@/store/community/operations';
import { useSteadyLoad } from '@/store/useSteadyLoad';
import { afterInteractions } from '@/utils/afterInteractions';

/** Runs a load when the screen is at rest, and again whenever `again` changes. */
function useQuietLoad(load: () => void, again: unknown) {
  useEffect(() => {
    const task = afterInteractions(load);
    return () => task.cancel();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [again]);
}

/** What a visitor of the contest gets to see. The result asks for all of it again. */
export function useVisitorLoads() {
  const load = useSteadyLoad();
  const logged = useLogged();
  const focused = useIsFocused();
  const loadContest = () => {
    load(thunkGetRewards);
    load(thunkGetRankSchool);
  };
  const loadMembership = () => logged && load(thunkMyCommunity);
  const loadMissions = () => load(thunkGetMissions);
  const loadConfig = () => load(thunkCommunityConfig);
  useQuietLoad(loadContest, null);
  useQuietLoad(loadMembership, logged);
  useQuietLoad(loadMissions, null);
  useQuietLoad(loadConfig, focused);
  return () => {
    loadMissions();
    loadContest();
    loadMembership();
    loadConfig();
  };
}
