import { checkForUpdateAsync, fetchUpdateAsync, reloadAsync, updateId } from 'expo-updates';
import type { Updates } from './types';

export const updates: Updates = {
  async isAvailable() {
    const { isAvailable, manifest } = await checkForUpdateAsync();
    return isAvailable && manifest?.id !== updateId;
  },
  runningId: () => updateId ?? '',
  download: () => fetchUpdateAsync(),
  restart: () => void reloadAsync().catch((error) => console.warn('[updates]', error)),
};
