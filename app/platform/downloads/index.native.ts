import { DownloadTask, File, Paths } from 'expo-file-system';
import { PermissionsAndroid, Share } from 'react-native';
import { device } from '../device';
import type { SaveDownload } from './types';

/** From this version on, Android takes files for the public folder without a question. */
const TAKES_FILES = 10;

async function mayWrite() {
  if (Number.parseInt(device.osVersion, 10) >= TAKES_FILES) return true;
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  return (await PermissionsAndroid.request(PERMISSIONS.WRITE_EXTERNAL_STORAGE)) === RESULTS.GRANTED;
}

/** Android gives an app no path into the public folder: the file comes here first and is handed over. */
async function toDownloads(file: File, name: string) {
  const { default: blobUtil } = await import('react-native-blob-util');
  const place = { name, parentFolder: '', mimeType: file.type || 'application/octet-stream' };
  const from = decodeURIComponent(file.uri.replace('file://', ''));
  await blobUtil.MediaCollection.copyToMediaStore(place, 'Download', from);
  return true;
}

/** The Files app doesn't show an app's own folder, where the stored state lies, too: the user says where it goes. */
const toChosenPlace = async (file: File) =>
  (await Share.share({ url: file.uri })).action === Share.sharedAction;

export const saveDownload: SaveDownload = async (url, name) => {
  const isIos = device.os === 'ios';
  if (!isIos && !(await mayWrite())) return false;
  // It goes on while the app is behind others.
  const file = await new DownloadTask(url, new File(Paths.cache, name)).downloadAsync();
  if (!file) return false;
  try {
    return await (isIos ? toChosenPlace(file) : toDownloads(file, name));
  } finally {
    file.delete();
  }
};
