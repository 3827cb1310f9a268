import { GlobalSettings } from '@/constants/GlobalSettings';
import type { UserInfo } from './AccountSlice';

const providers = ['GOOGLE', 'FACEBOOK', 'APPLE'] as const;

/** Signs out of the social account behind a login; the logout itself never waits for it. */
export function leaveProvider({ gafProfile }: UserInfo) {
  const kinds = [GlobalSettings.gafType, gafProfile?.type];
  const provider = providers.find((one) => kinds.includes(one));
  if (!provider) return;
  import('@/platform/socialSignIn').then(
    ({ socialSignIn }) => socialSignIn.signOut(provider),
    // Offline the provider's part can't even be loaded
    () => {},
  );
}
