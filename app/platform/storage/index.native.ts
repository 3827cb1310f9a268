import { Storage } from 'expo-sqlite/kv-store';
import { AppState } from 'react-native';
import type { DeviceStorage } from './types';

export const storage: DeviceStorage = {
  getItem: (key) => Storage.getItem(key),
  setItem: async (key, value) => void (await Storage.setItem(key, value)),
  removeItem: async (key) => void (await Storage.removeItem(key)),
  onLeave(callback) {
    const subscription = AppState.addEventListener('change', (state) => state !== 'active' && callback());
    return () => subscription.remove();
  },
};
