import { useEffect } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { NotificationApi } from '@/services/api/NotificationApi';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { useAppDispatch } from '@/store/hooks';
import { useConfig, useDoveVersion, useInReview } from '@/store/app/selectors';
import { parseBoolean } from '@/utils/parseBoolean';

/** The server may take everybody to one of the two presentations; the user logs in again there. */
export function useForcedPresentation(started: boolean) {
  const dispatch = useAppDispatch();
  const gamified = useDoveVersion();
  const inReview = useInReview();
  const { forceDoveVersion, forceOriginVersion } = useConfig();
  const toGame = parseBoolean(forceDoveVersion) && !inReview;
  const toClassic = parseBoolean(forceOriginVersion) && !toGame;

  useEffect(() => {
    if (!started || !(gamified ? toClassic : toGame)) return;
    // While the session still stands, so that the server knows whose phone it is.
    void NotificationApi.clearNotificationToken();
    dispatch(AccountActions.logout());
    dispatch(AppActions.switchDoveVersion(toGame));
    NavigatorUtil.resetTo('DoveHomeLoginScreen');
  }, [started, gamified, toGame, toClassic, dispatch]);
}
