import { File, Paths } from 'expo-file-system';
import type { WriteCacheFile } from './types';

export const writeCacheFile: WriteCacheFile = async (name, content) => {
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true, intermediates: true });
  file.write(content);
  return file.uri;
};
