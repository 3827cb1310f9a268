import { useEffect } from 'react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { crash } from '@/platform/crash';
import { setAxiosHeader } from '@/services/http/setAxiosHeader';
import { AppActions } from '@/store/app/AppSlice';
import type { UserInfo } from '@/store/account/AccountSlice';
import { useAppDispatch } from '@/store/hooks';
import {
  useApiSecret,
  useBiometricId,
  useMyPhoneNumber,
  useMyUserInfo,
  useRefreshKey,
  useUserId,
} from '@/store/account/selectors';

/** Credentials, and the social profile that holds a token, stay out of every report. */
const SECRET = ['apiSecret', 'refreshKey', 'refreshToken', 'gafProfile'];

const attributesOf = (user: UserInfo) =>
  Object.fromEntries(
    Object.entries(user)
      .filter(([key, value]) => value !== null && value !== undefined && !SECRET.includes(key))
      .map(([key, value]) => [key, typeof value === 'object' ? JSON.stringify(value) : String(value)]),
  );

/** Copies the stored session to where code outside of screens, and the reports, read it. */
export function useSessionMirror() {
  const dispatch = useAppDispatch();
  const user = useMyUserInfo();
  const apiSecret = useApiSecret();
  const phone = useMyPhoneNumber();
  const refreshKey = useRefreshKey();
  const biometricId = useBiometricId();
  const userId = useUserId();

  useEffect(() => {
    if (apiSecret) GlobalSettings.ApiSecret = apiSecret;
    if (refreshKey) GlobalSettings.RefreshToken = refreshKey;
    if (biometricId) GlobalSettings.BiometricsId = biometricId;
    if (phone) GlobalSettings.phone = phone;
    if (userId) GlobalSettings.UserId = userId;
    // Without a session the next request must not speak for the last user.
    setAxiosHeader('phone', apiSecret ? phone : null);
    setAxiosHeader('userid', apiSecret ? userId : null);
  }, [apiSecret, phone, refreshKey, biometricId, userId]);

  useEffect(() => {
    crash.setUser(userId ? String(userId) : 'null', userId ? attributesOf(user) : {});
    if (userId) dispatch(AppActions.setFirstLogin(true));
    // Once for each user: later changes of the record are no new report.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [userId, dispatch]);
}
