import { useRef } from 'react';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { askSteadily } from '@/store/known/askSteadily';
import { thunkGetAllPets, thunkGetMyPets } from '@/store/dove/socialOperations';
import { useAppDispatch } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { thunkGetMyTeleVouchers } from '@/store/loyalty/operations';
import { useLogged } from '@/store/account/selectors';
import { afterInteractions } from '@/utils/afterInteractions';

const PRIORITY = { priority: true };

/** The pets and the vouchers that the home counts and shows: once for each start and login, when it is first seen. */
export function useHomeLoads() {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const loaded = useRef(false);
  useWhileOnTop(() => {
    if (!logged) loaded.current = false;
    if (!logged || loaded.current) return undefined;
    const loads = afterInteractions(() => {
      loaded.current = true;
      dispatch(thunkGetAllPets(PRIORITY))
        .unwrap()
        .then(
          () => dispatch(thunkGetMyPets(PRIORITY)),
          () => {},
        );
      // A won gift has to be claimed in time: its badge comes also after a lost connection.
      askSteadily(LoyaltyAction.thunkGetDanhSachQua);
      askSteadily(LoyaltyAction.loadMyGifts);
      askSteadily(thunkGetMyTeleVouchers);
    });
    return () => loads.cancel();
  }, [logged]);
}
