import { useEffect, useRef } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { resetDoveState } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { useLogged, useUserId } from '@/store/account/selectors';

const here = () => rootNavigation.getCurrentRoute()?.name;

/**
 * Takes a user who has just logged in to the home. A renewed secret, new pictures of the season or a return
 * to the app are no login: whoever is paying or chatting stays where they are.
 */
export function useLoginRouting() {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const userId = useUserId();
  const user = logged ? String(userId ?? '') : null;
  // A login that was quicker than this listener is still one.
  const last = useRef(here() === 'DoveHomeLoginScreen' ? null : user);

  useEffect(() => {
    const before = last.current;
    last.current = user;
    if (user === null) dispatch(resetDoveState());
    else if (user !== before && here() !== 'DoveHomeScreen') NavigatorUtil.resetTo('DoveHomeNavigateScreen');
  }, [user, dispatch]);
}
