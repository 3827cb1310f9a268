import { File, FileMode, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { device } from '../device';
import { HEAD, trueName } from './trueName';
import type { PhotoLibrary } from './types';

const ADD_ONLY = true;

export const photoLibrary: PhotoLibrary = {
  // An iPhone asks when something is added. The empty list is what Androids from 13 on ask for.
  mayAdd: async () => device.os === 'ios' || (await requestPermissionsAsync(false, [])).granted,
  async download(url, name) {
    const file = await File.downloadFileAsync(url, new File(Paths.cache, name));
    const handle = file.open(FileMode.ReadOnly);
    const real = trueName(name, handle.readBytes(HEAD));
    handle.close();
    if (real !== name) file.rename(real);
    return file.uri;
  },
  async add(uri) {
    if (device.os === 'ios') await requestPermissionsAsync(ADD_ONLY);
    return Asset.create(uri);
  },
};
