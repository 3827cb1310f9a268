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
import type { Permission, Permissions } from './types';

/** From this version on, Android tells pictures from other files. */
const PICTURES_APART = 13;

const names: Record<Exclude<Permission, 'notifications'>, () => Name> = {
  camera: () => (device.os === 'ios' ? PERMISSIONS.IOS.CAMERA : PERMISSIONS.ANDROID.CAMERA),
  microphone: () => (device.os === 'ios' ? PERMISSIONS.IOS.MICROPHONE : PERMISSIONS.ANDROID.RECORD_AUDIO),
  contacts: () => (device.os === 'ios' ? PERMISSIONS.IOS.CONTACTS : PERMISSIONS.ANDROID.READ_CONTACTS),
  photos() {
    if (device.os === 'ios') return PERMISSIONS.IOS.PHOTO_LIBRARY;
    const { READ_MEDIA_IMAGES, READ_EXTERNAL_STORAGE } = PERMISSIONS.ANDROID;
    return Number.parseInt(device.osVersion, 10) >= PICTURES_APART
      ? READ_MEDIA_IMAGES
      : READ_EXTERNAL_STORAGE;
  },
};

let questions = 0;

export const permissions: Permissions = {
  check: async (what) =>
    what === 'notifications' ? (await checkNotifications()).status : check(names[what]()),
  async request(what) {
    questions++;
    try {
      if (what !== 'notifications') return await request(names[what]());
      return (await requestNotifications(['alert', 'sound', 'badge'])).status;
    } finally {
      questions--;
    }
  },
  isAsking: () => questions > 0,
  openSettings: () => void openSettings().catch(() => {}),
};
