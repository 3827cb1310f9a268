import { useEffect, useState } from 'react';
import { activeApp, getConfig } from '@/store/app/operations';
import { useAppDispatch } from '@/store/hooks';
import { useLogged, useUserId, useVelkorUser } from '@/store/account/selectors';
import { useDoveVersion, useEnv } from '@/store/app/selectors';
import { useDeviceToken, usePushKitToken } from '@/store/notification/selectors';
import { afterInteractions } from '@/utils/afterInteractions';
import { useAppState } from '@/hooks/useAppState';
import { RefreshMarks } from './refreshMarks';

const SETTLED = 5000;

/** Fresh configuration at every return to the app; the larger lists when five minutes have passed. */
export function useForegroundRefresh(started: boolean) {
  const dispatch = useAppDispatch();
  const [marks] = useState(() => new RefreshMarks());
  const appState = useAppState();
  const logged = useLogged();
  const velkor = useVelkorUser();
  const gamified = useDoveVersion();
  const env = useEnv();
  const userId = useUserId();
  const deviceToken = useDeviceToken();
  const pushKitToken = usePushKitToken();

  useEffect(() => {
    if (!started || appState !== 'active') return undefined;
    const settled = setTimeout(() => marks.set(logged), SETTLED);
    const load = afterInteractions(() => {
      void dispatch(getConfig());
      if (marks.isDue(logged)) void dispatch(activeApp(undefined));
    });
    return () => {
      clearTimeout(settled);
      load.cancel();
    };
  }, [started, appState, logged, velkor, gamified, env, marks, dispatch]);

  useEffect(() => {
    if (started) marks.entered(logged);
  }, [started, logged, deviceToken, pushKitToken, userId, marks]);

  useEffect(() => marks.clear(), [env, marks]);
}
