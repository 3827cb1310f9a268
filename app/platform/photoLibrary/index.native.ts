import { File, FileMode, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { device } from '../device';
import { HEAD, trueName } from './trueName';
import type { PhotoLibrary } from './types';

export const photoLibrary: PhotoLibrary = {
  // An iPhone asks for the right to add alone. The empty list is what Androids from 13 on ask for.
  mayAdd: async () => (await requestPermissionsAsync(device.os === 'ios', [])).granted,
  async download(url, name) {
    const file = await File.downloadFileAsync(url, new File(Paths.cache, name));
    const handle = file.open(FileMode.ReadOnly);
    const real = trueName(name, handle.readBytes(HEAD));
    handle.close();
    if (real !== name) file.rename(real);
    return file.uri;
  },
  add: (uri) => Asset.create(uri),
};
