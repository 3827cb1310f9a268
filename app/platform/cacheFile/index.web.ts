import type { WriteCacheFile } from './types';

const PATIENCE = 60_000;

export const writeCacheFile: WriteCacheFile = async (_name, content, type) => {
  const address = URL.createObjectURL(new Blob([content as BlobPart], { type }));
  setTimeout(() => URL.revokeObjectURL(address), PATIENCE);
  return address;
};
