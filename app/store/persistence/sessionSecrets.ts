import type { StoredState } from './rehydrate';
import type { RootState } from '@/store/RootState';

/** What opens the user's account never stands in the stored state: the phone's own safe keeps it. */
export const secretFields = ['userInfo.apiSecret', 'userInfo.refreshKey', 'userInfo.gafProfile.token'];

/** The secrets of the login as one text; null while nobody is logged in. */
export function secretsOf({ account }: RootState): string | null {
  const { userId, apiSecret, refreshKey, gafProfile } = account.userInfo ?? {};
  return apiSecret ? JSON.stringify({ userId, apiSecret, refreshKey, token: gafProfile?.token }) : null;
}

/** Gives the stored user the secrets back. They may be another's: a phone's safe outlives the installation. */
export function withSecrets(stored: StoredState, text: string | null): StoredState {
  const userInfo = stored.account?.userInfo;
  if (!userInfo || !text) return stored;
  const { userId, apiSecret, refreshKey, token } = JSON.parse(text) as Record<string, string | undefined>;
  if (String(userId) !== String(userInfo.userId)) return stored;
  const gafProfile = userInfo.gafProfile && { ...userInfo.gafProfile, token };
  return {
    ...stored,
    account: { ...stored.account, userInfo: { ...userInfo, apiSecret, refreshKey, gafProfile } },
  };
}
