import { useEffect, useRef, useState } from 'react';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { untilAnswered } from '@/services/http/untilAnswered';
import { CmsApi } from '@/services/api/CmsApi';
import { thunkGetDoveUser } from './profile';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { selectLogged, useLogged } from '@/store/account/selectors';
import { useReloadOnFocus } from '@/hooks/useReloadOnFocus';

/** The mascot's coins, loaded anew where they may have changed. */
export function useMyCoin(reload = true): number | undefined {
  const dispatch = useAppDispatch();
  useReloadOnFocus({
    returnRoutes: ['MiniApp', 'DoveJourneyMissionScreen'],
    miniApps: true,
    reload: () => reload && void untilAnswered('mascot', () => dispatch(thunkGetDoveUser()).unwrap()),
  });
  return useAppSelector((state) => state.dove.pako?.coin);
}

export function useMyZorbit(reload = true): number | undefined {
  const dispatch = useAppDispatch();
  useReloadOnFocus({
    returnRoutes: ['MiniApp'],
    reload: () => reload && void untilAnswered('zorbit', () => dispatch(loadProfile()).unwrap()),
  });
  return useAppSelector((state) => (selectLogged(state) ? state.loyalty.myLoyalty?.point : undefined));
}

export interface GiftBoxPromotion {
  promotionType: string;
  promotionCode?: string;
  turn: number;
}

const TYPES = ['GIFT_BOX_DOVE', 'GIFT_BOX'];
const NONE: GiftBoxPromotion[] = [];

/** Promotions with draws that wait for the user. */
export function useBoxShopGiftBoxs(): GiftBoxPromotion[] {
  const logged = useLogged();
  const [promotions, setPromotions] = useState(NONE);
  const here = useRef(true);
  useEffect(() => {
    here.current = true;
    return () => {
      here.current = false;
    };
  }, []);

  useReloadOnFocus({
    returnRoutes: ['MiniApp', 'DoveJourneyMissionScreen'],
    miniApps: true,
    async reload() {
      const reply = await CmsApi.getPromotion(TYPES.join(', '));
      if (!here.current || !isSuccess(reply) || !Array.isArray(reply.promotions)) return;
      const list = rowsOf<GiftBoxPromotion>(reply.promotions, 'promotionType');
      setPromotions(list.filter(({ promotionType }) => TYPES.includes(promotionType)));
    },
  });
  // Whose session has ended on the home leaves nothing there.
  return logged ? promotions : NONE;
}
