import { getAppIconName, setAlternateAppIcon } from 'expo-alternate-app-icons';
import type { LauncherIcon } from './types';

export const launcherIcon: LauncherIcon = {
  current: () => getAppIconName() ?? 'Default',
  async change(name) {
    await setAlternateAppIcon(name ?? null);
  },
};
