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
import { askSteadily } from '@/store/known/askSteadily';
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
  const logged = useLogged();
  const focused = useIsFocused();
  const loadContest = () => {
    askSteadily(thunkGetRewards);
    askSteadily(thunkGetRankSchool);
  };
  const loadMembership = () => logged && askSteadily(thunkMyCommunity);
  const loadMissions = () => askSteadily(thunkGetMissions);
  const loadConfig = () => askSteadily(thunkCommunityConfig);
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
