import { useEffect } from 'react';
import { useLogged } from '@/store/account/selectors';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';

/**
 * The home loads the mascot's record, and the Zorbit that its passport follows from. Whoever comes by a link may be
 * here before it.
 */
export function useMissingMascot() {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const isMissing = useAppSelector(({ dove }) => !dove.pako);
  const isUncounted = useAppSelector(({ loyalty }) => !loyalty.myLoyalty);
  useEffect(() => {
    if (logged && isMissing) void dispatch(thunkGetDoveUser());
  }, [dispatch, logged, isMissing]);
  useEffect(() => {
    if (logged && isUncounted) void dispatch(LoyaltyAction.loadProfile());
  }, [dispatch, logged, isUncounted]);
}
