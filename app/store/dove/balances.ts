import { useState } from 'react';
import { untilAnswered } from '@/services/http/untilAnswered';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import { CmsApi } from '@/services/api/CmsApi';
import { thunkGetDoveUser } from './profile';
import { useAppSelector } from '@/store/hooks';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { thunkGetProfile } from '@/store/account/operations';
import { selectLogged, useLogged, useProfiles, useVelkorUser } from '@/store/account/selectors';
import { askSteadily } from '@/store/known/askSteadily';
import { useKnown } from '@/store/known/useKnown';
import { useReloadOnFocus } from '@/hooks/useReloadOnFocus';

/**
 * A balance is undefined until the server has said it; 0 is what a guest has, or whoever it names none for.
 * `balanceText` writes it.
 */
const balanceOf = (logged: boolean, { here }: { here: boolean }, value: number | undefined) =>
  value ?? (logged && !here ? undefined : 0);

/** The mascot's coins, loaded anew where they may have changed. */
export function useMyCoin(reload = true): number | undefined {
  useReloadOnFocus({
    returnRoutes: ['MiniApp', 'DoveJourneyMissionScreen'],
    miniApps: true,
    reload: () => reload && askSteadily(thunkGetDoveUser),
  });
  return balanceOf(
    useLogged(),
    useKnown(thunkGetDoveUser),
    useAppSelector((state) => state.dove.pako?.coin),
  );
}

export function useMyZorbit(reload = true): number | undefined {
  useReloadOnFocus({
    returnRoutes: ['MiniApp'],
    reload: () => reload && askSteadily(loadProfile),
  });
  return balanceOf(
    useLogged(),
    useKnown(loadProfile),
    useAppSelector((state) => (selectLogged(state) ? state.loyalty.myLoyalty?.point : undefined)),
  );
}

/** The subscriber's money. */
export function useMyMoney(): number | undefined {
  const profiles = useProfiles();
  const main = Array.isArray(profiles) ? profiles.find(({ type }) => String(type) === '1') : undefined;
  const value = Number(main?.balance ?? NaN);
  return balanceOf(useVelkorUser(), useKnown(thunkGetProfile), Number.isNaN(value) ? undefined : value);
}

export interface GiftBoxPromotion {
  promotionType: string;
  promotionCode?: string;
  turn: number;
}

const TYPES = ['GIFT_BOX_DOVE', 'GIFT_BOX'];
const NONE: GiftBoxPromotion[] = [];

const askForDraws = () => CmsApi.getPromotion(TYPES.join(', '));
const drawsIn = ({ promotions }: Awaited<ReturnType<typeof askForDraws>>) =>
  rowsOf<GiftBoxPromotion>(promotions, 'promotionType').filter(({ promotionType }) =>
    TYPES.includes(promotionType),
  );

/** The same, asked now. Where nobody can say, the shop has no draws to tell of. */
export async function readDraws(): Promise<GiftBoxPromotion[]> {
  const reply = await askForDraws();
  return isSuccess(reply) ? drawsIn(reply) : NONE;
}

/** Promotions with draws that wait for the user; undefined until they have come. */
export function useBoxShopGiftBoxs(): GiftBoxPromotion[] | undefined {
  const logged = useLogged();
  const [promotions, setPromotions] = useState<GiftBoxPromotion[]>();
  useReloadOnFocus({
    returnRoutes: ['MiniApp', 'DoveJourneyMissionScreen'],
    miniApps: true,
    reload: () =>
      void untilAnswered('draws', async () => {
        const reply = await askForDraws();
        if (isSuccess(reply)) setPromotions(drawsIn(reply));
        return reply;
      }),
  });
  // Whose session has ended on the home leaves nothing there.
  return logged ? promotions : NONE;
}
