import { Storage } from 'expo-sqlite/kv-store';
import { AppState } from 'react-native';
import type { DeviceStorage } from './types';

export const storage: DeviceStorage = {
  getItem: (key) => Storage.getItem(key),
  setItem: (key, value) => Storage.setItem(key, value),
  removeItem: (key) => Storage.removeItem(key),
  onLeave(callback) {
    const subscription = AppState.addEventListener('change', (state) => state !== 'active' && callback());
    return () => subscription.remove();
  },
};
