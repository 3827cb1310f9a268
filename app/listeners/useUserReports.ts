import { useEffect } from 'react';
import { crash } from '@/platform/crash';
import { AppActions } from '@/store/app/AppSlice';
import { useAppDispatch } from '@/store/hooks';
import { useUserId } from '@/store/account/selectors';

/** Says in crash reports to whom they happened: the id is enough to ask, and says nothing to others. */
export function useUserReports() {
  const dispatch = useAppDispatch();
  const userId = useUserId();

  useEffect(() => {
    crash.setUser(userId ? String(userId) : 'null');
    if (userId) dispatch(AppActions.setFirstLogin(true));
  }, [userId, dispatch]);
}
