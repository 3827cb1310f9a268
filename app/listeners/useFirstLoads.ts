import { useEffect } from 'react';
import { AccountApi } from '@/services/api/AccountApi';
import { untilAnswered } from '@/services/http/untilAnswered';
import { AccountActions } from '@/store/account/AccountSlice';
import { useAppDispatch } from '@/store/hooks';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { thunkGetNotifications } from '@/store/notification/operations';
import { sendReports } from '@/store/payment/reports';
import { useApiSecret, useUserId, useVelkorUser } from '@/store/account/selectors';
import { afterInteractions } from '@/utils/afterInteractions';
import { settleAll } from '@/utils/settleAll';

const UNTIL_REFRESH = 7000;

/** What a user's session needs right away: notifications, balances, packages and the voucher catalogues. */
export function useFirstLoads() {
  const dispatch = useAppDispatch();
  const apiSecret = useApiSecret();
  const userId = useUserId();
  const velkor = useVelkorUser();

  useEffect(() => {
    if (!apiSecret || !userId) return undefined;
    const loads = afterInteractions(() => {
      void settleAll<unknown>([
        dispatch(thunkGetNotifications({ page: 0, limit: 10 })),
        // A balance that nobody has told yet would read as 0 đ.
        velkor &&
          untilAnswered('balances', () => dispatch(AccountActions.thunkGetProfile(undefined)).unwrap()),
        velkor &&
          untilAnswered('packages in use', () => dispatch(AccountActions.initPackages(undefined)).unwrap()),
        sendReports(),
        dispatch(LoyaltyAction.loadVoucherCategory(undefined)),
        dispatch(LoyaltyAction.loadVoucherBrands(undefined)),
      ]);
    });
    return () => loads.cancel();
  }, [apiSecret, userId, velkor, dispatch]);

  useEffect(() => {
    if (!apiSecret || !velkor) return undefined;
    const refresh = setTimeout(() => void AccountApi.forceUpdate(), UNTIL_REFRESH);
    return () => clearTimeout(refresh);
  }, [apiSecret, velkor]);
}
