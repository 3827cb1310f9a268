import { useCallback, useEffect, useState } from 'react';
import { useInView } from '@/hooks/useInView';
import { isSuccess } from '@/services/http/isSuccess';
import { thunkCommunityConfig } from '@/store/community/operations';
import { useAppDispatch } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { thunkGetTeleVoucher } from '@/store/loyalty/operations';
import { store } from '@/store/store';
import { useSteadyLoad } from '@/store/useSteadyLoad';

/** Loads what the user holds, each time the screen comes into view. Tells how the last attempt went. */
export function useMyVouchers() {
  const dispatch = useAppDispatch();
  const keepLoading = useSteadyLoad();
  const inView = useInView();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const load = useCallback(async () => {
    // It names the promotions whose gifts are listed.
    const { COMMUNITY_PROMOTIONS: promotions } = store.getState().community.config ?? {};
    const settings = promotions ? null : dispatch(thunkCommunityConfig()).unwrap();
    keepLoading(thunkGetTeleVoucher);
    const replies = await Promise.all([
      dispatch(LoyaltyAction.thunkGetDanhSachQua()).unwrap(),
      dispatch(LoyaltyAction.loadMyGifts()).unwrap(),
    ]).catch(() => []);
    // Before that nobody can say that there is nothing. Without a contest it is refused.
    const isTold = (await settings)?.answered !== false;
    setState(isTold && replies.length && replies.every(isSuccess) ? 'loaded' : 'failed');
  }, [dispatch, keepLoading]);
  useEffect(() => {
    if (inView) void load();
  }, [inView, load]);
  return {
    state,
    again: () => {
      setState('loading');
      void load();
    },
  };
}
