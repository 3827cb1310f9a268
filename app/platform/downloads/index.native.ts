import { DownloadTask, File, Paths } from 'expo-file-system';
import { device } from '../device';
import type { SaveDownload } from './types';

/** Android gives an app no path into the public folder: the file comes here first and is handed over. */
export const saveDownload: SaveDownload = async (url, name) => {
  const isIos = device.os === 'ios';
  // It goes on while the app is behind others.
  const task = new DownloadTask(url, new File(isIos ? Paths.document : Paths.cache, name));
  const file = await task.downloadAsync();
  if (isIos || !file) return;
  const { default: blobUtil } = await import('react-native-blob-util');
  const place = { name, parentFolder: '', mimeType: file.type || 'application/octet-stream' };
  await blobUtil.MediaCollection.copyToMediaStore(
    place,
    'Download',
    decodeURIComponent(file.uri.replace('file://', '')),
  );
  file.delete();
};
