/*
 * Asks the file system for the size; 0 or a throw becomes undefined.
 */
import { File } from 'expo-file-system';
import type { FileSize } from './types';

export const fileSize: FileSize = async (uri) => {
  try {
    return new File(uri).size || undefined;
  } catch {
    return undefined;
  }
};
