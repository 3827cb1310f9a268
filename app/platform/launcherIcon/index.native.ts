import { requireOptionalNativeModule } from 'expo';
import { getAppIconName, setAlternateAppIcon } from 'expo-alternate-app-icons';
import type { LauncherIcon } from './types';

/** Ours, on Android: the library leaves two icons there when somebody changes their mind. "" is the first one. */
const entries = requireOptionalNativeModule<{ current(): string; choose(name: string): Promise<void> }>(
  'VelkorIcon',
);

export const launcherIcon: LauncherIcon = {
  current: () => (entries ? entries.current() : getAppIconName()) || 'Default',
  async change(name) {
    if (entries) await entries.choose(name ?? '');
    else await setAlternateAppIcon(name ?? null);
  },
};
