import { File, Paths } from 'expo-file-system';
import { createAssetAsync, requestPermissionsAsync } from 'expo-media-library/legacy';
import { device } from '../device';
import type { PhotoLibrary } from './types';

const ADD_ONLY = true;

export const photoLibrary: PhotoLibrary = {
  // An iPhone asks when something is added.
  mayAdd: async () =>
    device.os === 'ios' || (await requestPermissionsAsync(false, ['photo', 'video'])).granted,
  download: async (url, name) => (await File.downloadFileAsync(url, new File(Paths.cache, name))).uri,
  async add(uri) {
    if (device.os === 'ios') await requestPermissionsAsync(ADD_ONLY);
    return createAssetAsync(uri);
  },
};
