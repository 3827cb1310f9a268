import { useEffect, useRef } from 'react';
import { useAppState } from '@/hooks/useAppState';
import { AccountApi } from '@/services/api/AccountApi';
import { initPackages, loadSubscriberInfo, thunkGetProfile } from '@/store/account/operations';
import { askSteadily } from '@/store/known/askSteadily';
import { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import { thunkGetNotifications } from '@/store/notification/operations';
import { useApiSecret, useMyPhoneNumber, useUserId, useVelkorUser } from '@/store/account/selectors';
import { afterInteractions } from '@/utils/afterInteractions';
import { isRecent, serverNow } from '@/utils/serverTime';
import { resumeMoney } from './resumeMoney';

const UNTIL_REFRESH = 7000;
const FRESH = 3 * 60_000;

/** What a user's session needs right away: notifications, balances, packages and the voucher catalogues. */
export function useFirstLoads() {
  const apiSecret = useApiSecret();
  const userId = useUserId();
  const velkor = useVelkorUser();
  const phone = useMyPhoneNumber();

  useEffect(() => {
    if (!apiSecret || !userId) return undefined;
    const loads = afterInteractions(() => {
      // After a lost answer the bell would show no news until the next start.
      askSteadily(thunkGetNotifications, { page: 0, limit: 10 });
      askSteadily(LoyaltyAction.loadVoucherCategory);
      askSteadily(LoyaltyAction.loadVoucherBrands);
    });
    return () => loads.cancel();
  }, [apiSecret, userId]);

  // What was under way when the app was closed or its user left, also of those who buy without an account. Renewed secrets
  // are no new start: what is under way then goes on.
  useEffect(() => {
    const resumed = afterInteractions(() => void resumeMoney());
    return () => resumed.cancel();
  }, [userId]);

  // Calls, renewals and top-ups from elsewhere change them while the app rests: once a login isn't enough.
  const appState = useAppState();
  const loaded = useRef<{ by: string; at: number }>(undefined);
  useEffect(() => {
    if (appState !== 'active' || !apiSecret || !userId || !velkor) return undefined;
    const { by, at = 0 } = loaded.current ?? {};
    if (by === apiSecret && isRecent(at, FRESH)) return undefined;
    const loads = afterInteractions(() => {
      loaded.current = { by: apiSecret, at: serverNow() };
      // A balance that nobody has told yet would read as 0 đ.
      askSteadily(thunkGetProfile);
      askSteadily(initPackages);
      if (!phone) askSteadily(loadSubscriberInfo);
    });
    return () => loads.cancel();
  }, [appState, apiSecret, userId, velkor, phone]);

  useEffect(() => {
    if (!apiSecret || !velkor) return undefined;
    const refresh = setTimeout(() => void AccountApi.forceUpdate(), UNTIL_REFRESH);
    return () => clearTimeout(refresh);
  }, [apiSecret, velkor]);
}
