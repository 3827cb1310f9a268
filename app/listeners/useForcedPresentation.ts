import { useEffect } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { NotificationApi } from '@/services/api/NotificationApi';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { useAppDispatch } from '@/store/hooks';
import { useDoveVersion, useInReview, useSwitch } from '@/store/app/selectors';

/** The server may take everybody to one of the two presentations; the user logs in again there. */
export function useForcedPresentation(started: boolean) {
  const dispatch = useAppDispatch();
  const gamified = useDoveVersion();
  const inReview = useInReview();
  const toGame = useSwitch('forceDoveVersion') && !inReview;
  const toClassic = useSwitch('forceOriginVersion') && !toGame;

  useEffect(() => {
    if (!started || !(gamified ? toClassic : toGame)) return;
    // While the session still stands, so that the server knows whose phone it is.
    void NotificationApi.clearNotificationToken();
    dispatch(AccountActions.logout());
    dispatch(AppActions.switchDoveVersion(toGame));
    NavigatorUtil.resetTo('DoveHomeLoginScreen');
  }, [started, gamified, toGame, toClassic, dispatch]);
}
