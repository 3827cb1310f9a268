import { useEffect, useRef, useState } from 'react';
import { askForGame } from '@/store/dove/askForGame';
import { thunkGetAllMission, thunkGetDoveConfig, thunkGetUserMission } from '@/store/dove/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useLogged } from '@/store/account/selectors';
import { useEnv } from '@/store/app/selectors';
import { askSteadily } from '@/store/known/askSteadily';
import { useHeard } from '@/store/known/useKnown';
import { afterInteractions } from '@/utils/afterInteractions';
import { useAppState } from '@/hooks/useAppState';
import { RefreshMarks } from './refreshMarks';

const SETTLED = 5000;

/** The season at every return to the game; its lists when five minutes have passed. */
export function useGameRefresh() {
  const dispatch = useAppDispatch();
  const [marks] = useState(() => new RefreshMarks());
  const appState = useAppState();
  const logged = useLogged();
  const updateTime = useAppSelector(({ dove }) => dove.updateTime);
  const env = useEnv();
  const latest = useRef(logged);
  latest.current = logged;

  useEffect(() => {
    if (appState !== 'active') return;
    // Runs on although the app may go to the background again: the data has been fetched by then. Who has logged out
    // meanwhile leaves no mark: it would count for the next user.
    setTimeout(() => latest.current === logged && marks.set(logged), SETTLED);
    // The mark belongs to the login state at that change, so a login alone starts no timer.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [appState, marks]);
  useEffect(() => marks.clear(), [env, marks]);
  useEffect(() => marks.entered(logged), [logged, marks]);

  useEffect(() => {
    if (appState !== 'active') return undefined;
    const load = afterInteractions(() => {
      askForGame(logged, marks.isDue(logged));
    });
    return () => load.cancel();
  }, [appState, logged, updateTime, env, marks]);

  // A new season brings its own missions: those of the last one belong on no map of its.
  const season = useAppSelector(({ dove }) => dove.season?.seasonCode);
  const before = useRef(season);
  useEffect(() => {
    if (before.current && season && before.current !== season) {
      void dispatch(thunkGetAllMission());
      void dispatch(thunkGetDoveConfig());
    }
    before.current = season ?? before.current;
  }, [season, dispatch]);

  // Other missions than before make the user's progress unknown, also one that came just ahead of them.
  const isProgressKnown = useHeard('dove/thunkGetUserMission').here;
  const wasProgressKnown = useRef(isProgressKnown);
  useEffect(() => {
    if (logged && wasProgressKnown.current && !isProgressKnown) askSteadily(thunkGetUserMission);
    wasProgressKnown.current = isProgressKnown;
  }, [logged, isProgressKnown]);
}
