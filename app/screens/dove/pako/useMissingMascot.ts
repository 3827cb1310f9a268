import { useEffect } from 'react';
import { useLogged } from '@/store/account/selectors';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useAppSelector } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { askSteadily } from '@/store/known/askSteadily';

/**
 * The home loads the mascot's record, and the Zorbit that its passport follows from. Whoever comes by a link may be
 * here before it.
 */
export function useMissingMascot() {
  const logged = useLogged();
  const isMissing = useAppSelector(({ dove }) => !dove.pako);
  const isUncounted = useAppSelector(({ loyalty }) => !loyalty.myLoyalty);
  useEffect(() => {
    if (logged && isMissing) askSteadily(thunkGetDoveUser);
  }, [logged, isMissing]);
  useEffect(() => {
    if (logged && isUncounted) askSteadily(LoyaltyAction.loadProfile);
  }, [logged, isUncounted]);
}
