import { useEffect, useRef } from 'react';
import { reopenPlace, watchPlace } from '@/navigation/afterLogin';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { resetDoveState } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { useApiSecret, useLogged, useUserId } from '@/store/account/selectors';

const LOGIN_SCREENS = [
  'DoveHomeLoginScreen',
  'DovePhoneLoginScreen',
  'DovePasswordLoginScreen',
  'DoveForgotPasswordScreen',
];

const here = () => rootNavigation.getCurrentRoute()?.name ?? '';

/**
 * Takes a user who has just logged in to the home, or to what they had wanted to see. A renewed secret, new pictures of the season or a return
 * to the app are no login: whoever is paying or chatting stays where they are.
 */
export function useLoginRouting() {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const userId = useUserId();
  const secret = useApiSecret();
  const user = logged ? String(userId ?? '') : null;
  const last = useRef(user);

  useEffect(() => {
    const before = last.current;
    last.current = user;
    if (user === null) dispatch(resetDoveState());
    // On a login screen a new secret is a login, also of the same person, and also before this listener was there.
    else if (LOGIN_SCREENS.includes(here()) || (user !== before && here() !== 'DoveHomeScreen'))
      if (!reopenPlace(user)) NavigatorUtil.resetTo('DoveHomeNavigateScreen');
  }, [user, secret, dispatch]);
  useEffect(watchPlace, []);
}
