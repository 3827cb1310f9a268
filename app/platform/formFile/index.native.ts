import { File } from 'expo-file-system';
import type { FormFile } from './types';

export const formFile: FormFile = {
  // The phone's own form reads the file itself when it is sent. One that is gone would look like a lost connection.
  async toFormFile(file) {
    if (file.uri.startsWith('file:') && !new File(file.uri).exists) throw new Error(`No file: ${file.name}`);
    return file as unknown as Blob;
  },
};
