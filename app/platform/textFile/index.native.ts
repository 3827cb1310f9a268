import { File, Paths } from 'expo-file-system';
import { device } from '../device';
import type { SaveTextFile } from './types';

const write = (file: File, text: string) => {
  file.create({ overwrite: true, intermediates: true });
  file.write(text);
  return decodeURIComponent(file.uri.replace('file://', ''));
};

/** Android gives an app no path into the public folder: the file is written here and handed over. */
export const saveTextFile: SaveTextFile = async (name, text) => {
  if (device.os === 'ios') return write(new File(Paths.document, name), text);
  const { default: blobUtil } = await import('react-native-blob-util');
  const own = write(new File(Paths.cache, name), text);
  const place = { name, parentFolder: '', mimeType: 'text/plain' };
  await blobUtil.MediaCollection.copyToMediaStore(place, 'Download', own);
  return `Download/${name}`;
};
