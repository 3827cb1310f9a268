import { useEffect } from 'react';
import { thunkGetAllPets, thunkGetMyPets } from '@/store/dove/socialOperations';
import { useAppDispatch } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { thunkGetMyTeleVouchers } from '@/store/loyalty/operations';
import { useLogged } from '@/store/account/selectors';
import { afterInteractions } from '@/utils/afterInteractions';
import { isHomeInView } from './isHomeInView';

const PRIORITY = { priority: true };

/** The pets and the vouchers that the home counts and shows. */
export function useHomeLoads() {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  useEffect(() => {
    if (!logged || !isHomeInView()) return undefined;
    const loads = afterInteractions(() => {
      dispatch(thunkGetAllPets(PRIORITY))
        .unwrap()
        .then(
          () => dispatch(thunkGetMyPets(PRIORITY)),
          () => {},
        );
      void dispatch(LoyaltyAction.thunkGetDanhSachQua(undefined));
      void dispatch(LoyaltyAction.loadMyGifts(undefined));
      void dispatch(thunkGetMyTeleVouchers());
    });
    return () => loads.cancel();
  }, [logged, dispatch]);
}
