import type { Store } from '@reduxjs/toolkit';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { forgetTraces } from '@/platform/traces';
import { clearIdentityHeaders, setAxiosHeader } from '@/services/http/setAxiosHeader';
import { forgetLocalCopies } from '@/services/localCopies';
import { recorder } from '@/services/recorder/recorder';
import type { RootState } from '@/store/RootState';
import { sameId } from '@/utils/sameId';
import type { AccountState } from './AccountSlice';

const PROVIDERS = ['GOOGLE', 'FACEBOOK', 'APPLE'] as const;

const providerOf = ({ gafType, userInfo }: AccountState) =>
  PROVIDERS.find((one) => one === gafType || one === userInfo.gafProfile?.type);

/** The logout itself never waits for the provider. */
const leaveProvider = (provider: (typeof PROVIDERS)[number]) =>
  import('@/platform/socialSignIn').then(
    ({ socialSignIn }) => socialSignIn.signOut(provider),
    // Offline the provider's part can't even be loaded
    () => {},
  );

/**
 * Lets everything outside of the store follow the session in the same moment: the settings object and the headers
 * that requests are made of, and the social account and the traces behind a login that has ended.
 */
export function followSession(store: Store<RootState>) {
  let account: AccountState | undefined;

  const follow = () => {
    const { app, account: now, chat } = store.getState();
    GlobalSettings.isDoveVersion = Boolean(app.isDoveVersion);
    if (now === account) return;
    const before = account && providerOf(account);
    const former = account?.userInfo.userId;
    const last = former ?? account?.lastUserId;
    const { apiSecret, refreshKey, userId, phone } = now.userInfo;
    account = now;
    if (before && before !== providerOf(now)) void leaveProvider(before);
    if ((former || userId) && last && !sameId(last, userId)) {
      // Whose session has ended by itself is back soon, and their photos still wait to be sent.
      forgetTraces(chat.unsent.map((one) => one.chat.content ?? ''));
      forgetLocalCopies();
      recorder.clear();
    }

    const number = phone?.[0]?.phone ?? null;
    Object.assign(GlobalSettings, {
      ApiSecret: apiSecret ?? '',
      RefreshToken: refreshKey ?? '',
      UserId: userId ?? null,
      phone: number,
      gafType: now.gafType || 'VELKOR',
      BiometricsId: now.biometricId ?? GlobalSettings.BiometricsId,
    });
    // Without a session the next request must not speak for the last user.
    if (!apiSecret) return clearIdentityHeaders();
    setAxiosHeader('phone', number);
    setAxiosHeader('userid', userId);
  };
  follow();
  store.subscribe(follow);
}
