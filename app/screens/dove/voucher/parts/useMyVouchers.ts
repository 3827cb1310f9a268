import { useEffect, useState } from 'react';
import { useInView } from '@/hooks/useInView';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isSuccess } from '@/services/http/isSuccess';
import { keepAsking } from '@/services/http/untilAnswered';
import { thunkCommunityConfig } from '@/store/community/operations';
import { selectContestConfig } from '@/store/community/selectors';
import { useAppDispatch } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { thunkGetTeleVoucher } from '@/store/loyalty/operations';
import { store } from '@/store/store';
import { askSteadily } from '@/store/known/askSteadily';

/**
 * Loads what the user holds, each time the screen comes into view, until there is an answer: a won gift that has to be
 * claimed today may be among it. Tells how the last attempt went.
 */
export function useMyVouchers() {
  const dispatch = useAppDispatch();
  const inView = useInView();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(0);
  const load = useEffectEvent(async () => {
    // It names the promotions whose gifts are listed.
    const { COMMUNITY_PROMOTIONS: promotions } = selectContestConfig(store.getState());
    const settings = promotions ? null : dispatch(thunkCommunityConfig()).unwrap();
    askSteadily(thunkGetTeleVoucher);
    const replies = await Promise.all([
      dispatch(LoyaltyAction.thunkGetDanhSachQua()).unwrap(),
      dispatch(LoyaltyAction.loadMyGifts()).unwrap(),
    ]).catch(() => []);
    // Before that nobody can say that there is nothing. Without a contest it is refused.
    const isTold = (await settings)?.answered !== false;
    return {
      answered: isTold && replies.every(({ answered }) => answered !== false),
      isLoaded: isTold && replies.length > 0 && replies.every(isSuccess),
    };
  });
  useEffect(
    () =>
      inView
        ? keepAsking(
            () => load(),
            ({ isLoaded }) => setState(isLoaded ? 'loaded' : 'failed'),
          )
        : undefined,
    [inView, attempt],
  );
  return {
    state,
    again: () => {
      setState('loading');
      setAttempt((last) => last + 1);
    },
  };
}
