/*
 * Loads the whole file into a blob to count its bytes.
 */
import type { FileSize } from './types';

export const fileSize: FileSize = (uri) =>
  fetch(uri)
    .then(async (file) => (await file.blob()).size)
    .catch(() => undefined);
