import { useEffect } from 'react';
import { useLogged } from '@/store/account/selectors';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** The home loads the mascot's record. Whoever comes by a link may be here before it. */
export function useMissingMascot() {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const isMissing = useAppSelector(({ dove }) => !dove.pako);
  useEffect(() => {
    if (logged && isMissing) void dispatch(thunkGetDoveUser());
  }, [dispatch, logged, isMissing]);
}
