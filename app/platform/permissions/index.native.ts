import {
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  type LocationPermissionResponse,
} from 'expo-location';
import {
  check,
  checkNotifications,
  openSettings,
  PERMISSIONS,
  request,
  requestNotifications,
  type Permission as Name,
} from 'react-native-permissions';
import { device } from '../device';
import type { Permission, Permissions, PermissionState } from './types';

/** From this version on, Android's own picker hands over what the user picks, and nobody is asked. */
const HANDS_OVER = 13;
const isFree = (what: Permission) =>
  what === 'photos' && device.os === 'android' && Number.parseInt(device.osVersion, 10) >= HANDS_OVER;

const names: Record<Exclude<Permission, 'notifications' | 'location'>, () => Name> = {
  camera: () => (device.os === 'ios' ? PERMISSIONS.IOS.CAMERA : PERMISSIONS.ANDROID.CAMERA),
  microphone: () => (device.os === 'ios' ? PERMISSIONS.IOS.MICROPHONE : PERMISSIONS.ANDROID.RECORD_AUDIO),
  contacts: () => (device.os === 'ios' ? PERMISSIONS.IOS.CONTACTS : PERMISSIONS.ANDROID.READ_CONTACTS),
  photos: () =>
    device.os === 'ios' ? PERMISSIONS.IOS.PHOTO_LIBRARY : PERMISSIONS.ANDROID.READ_EXTERNAL_STORAGE,
};

/** Newer Androids only answer who asks for the exact and the rough place together, as this library does. */
const whereabouts = ({ granted, canAskAgain }: LocationPermissionResponse): PermissionState =>
  granted ? 'granted' : canAskAgain ? 'denied' : 'blocked';

let questions = 0;

export const permissions: Permissions = {
  async check(what) {
    if (isFree(what)) return 'granted';
    if (what === 'notifications') return (await checkNotifications()).status;
    if (what === 'location') return whereabouts(await getForegroundPermissionsAsync());
    return check(names[what]());
  },
  async request(what) {
    if (isFree(what)) return 'granted';
    questions++;
    try {
      if (what === 'location') return whereabouts(await requestForegroundPermissionsAsync());
      if (what !== 'notifications') return await request(names[what]());
      return (await requestNotifications(['alert', 'sound', 'badge'])).status;
    } finally {
      questions--;
    }
  },
  isAsking: () => questions > 0,
  openSettings: () => void openSettings().catch(() => {}),
};
