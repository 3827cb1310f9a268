import { useAppSelector } from '@/store/hooks';
import { personName } from '@/utils/personName';
import type { AccountState, UserInfo } from './AccountSlice';
import type { RootState } from '@/store/RootState';

const BRAND_TYPES: unknown[] = [null, undefined, '', 'null', 'VELKOR', 'GAF'];
const NOTHING: never[] = [];

export const selectLogged = (state: RootState) => Boolean(state.account.userInfo?.apiSecret);
/** A logged-in subscriber of the brand, not a social account. */
export const selectVelkorUser = (state: RootState) =>
  selectLogged(state) && BRAND_TYPES.includes(state.account.gafType);

const useField = <K extends keyof AccountState>(key: K) => useAppSelector((state) => state.account[key]);
const useUserField = <K extends keyof UserInfo>(key: K) =>
  useAppSelector((state) => state.account.userInfo?.[key] as UserInfo[K]);

export const useMyUserInfo = () => useField('userInfo');
export const useLogged = () => useAppSelector(selectLogged);
export const useVelkorUser = () => useAppSelector(selectVelkorUser);
export const useApiSecret = () => useUserField('apiSecret');
export const useUserId = () => useUserField('userId');
export const useAccountType = () => useUserField('type');
export const useRefreshKey = () => useUserField('refreshKey');
export const useAvatar = () => useUserField('avatar');

export const useMyName = () =>
  useAppSelector(({ account: { userInfo } }) => personName(userInfo?.nickname, userInfo?.name) ?? null);
export const useMyPhoneNumber = () =>
  useAppSelector(({ account: { userInfo } }) => userInfo?.phone?.[0]?.phone ?? null);
export const useSubscriberInfo = () =>
  useAppSelector((state) => state.account.userInfo?.subscriberInfo ?? null);

export const useBiometricId = () => useField('biometricId');
export const useBiometricPhone = () => useField('biometricPhone');
export const useProfiles = () => useField('profile');
export const useRegisteredPackages = () =>
  useAppSelector((state) => state.account.registeredPackages ?? NOTHING);
export const useCurrentPhone = () => useField('currentPhone');
