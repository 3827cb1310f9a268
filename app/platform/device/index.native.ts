import * as Application from 'expo-application';
import * as DeviceInfo from 'expo-device';
import { Platform } from 'react-native';
import type { Device } from './types';

const os = Platform.OS === 'ios' ? 'ios' : 'android';

export const device: Device = {
  os,
  osVersion: DeviceInfo.osVersion ?? String(Platform.Version),
  model: DeviceInfo.modelName ?? '',
  brand: DeviceInfo.brand ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  async uniqueId() {
    if (os === 'ios') return (await Application.getIosIdForVendorAsync()) ?? '';
    return Application.getAndroidId() ?? '';
  },
};
