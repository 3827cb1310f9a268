import { useEffect } from 'react';
import { useLogged } from '@/store/account/selectors';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useAppSelector } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { useSteadyLoad } from '@/store/useSteadyLoad';

/**
 * The home loads the mascot's record, and the Zorbit that its passport follows from. Whoever comes by a link may be
 * here before it.
 */
export function useMissingMascot() {
  const load = useSteadyLoad();
  const logged = useLogged();
  const isMissing = useAppSelector(({ dove }) => !dove.pako);
  const isUncounted = useAppSelector(({ loyalty }) => !loyalty.myLoyalty);
  useEffect(() => {
    if (logged && isMissing) load(thunkGetDoveUser);
  }, [load, logged, isMissing]);
  useEffect(() => {
    if (logged && isUncounted) load(LoyaltyAction.loadProfile);
  }, [load, logged, isUncounted]);
}
