import { appManifest } from '@/manifest';
import { pageQuery } from '@/platform/pageQuery';
import type { Device } from './types';

const KEY = 'velkor-device-id';

/** The browser plays a phone: an Android one, or an iPhone when the page's address says `?os=ios`. */
const os = pageQuery('os') === 'ios' ? 'ios' : 'android';

export const device: Device = {
  os,
  osVersion: os === 'ios' ? '18.2' : '15',
  model: os === 'ios' ? 'iPhone 15' : 'Pixel 8',
  brand: os === 'ios' ? 'Apple' : 'Google',
  appVersion: appManifest.runtimeVersion,
  buildNumber: '1',
  async uniqueId() {
    let id = localStorage.getItem(KEY);
    if (!id) {
      id = Array.from(crypto.getRandomValues(new Uint8Array(8)), (n) => n.toString(16).padStart(2, '0')).join(
        '',
      );
      localStorage.setItem(KEY, id);
    }
    return id;
  },
};
