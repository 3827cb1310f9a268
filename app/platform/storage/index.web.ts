import { entries } from './entries';
import type { DeviceStorage } from './types';

export const storage: DeviceStorage = {
  getItem: async (key) => (await entries.get<string>(key)) ?? null,
  setItem: (key, value) => entries.set(key, value),
  removeItem: (key) => entries.remove(key),
  getAll: (beginning) => entries.all<string>(beginning),
  change: (change) => entries.change(change),
  onLeave(callback) {
    const hidden = () => document.visibilityState === 'hidden' && callback();
    document.addEventListener('visibilitychange', hidden);
    window.addEventListener('pagehide', callback);
    return () => {
      document.removeEventListener('visibilitychange', hidden);
      window.removeEventListener('pagehide', callback);
    };
  },
};
