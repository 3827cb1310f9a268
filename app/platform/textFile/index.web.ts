import type { SaveTextFile } from './types';

const PATIENCE = 60_000;

export const saveTextFile: SaveTextFile = async (name, text) => {
  const href = URL.createObjectURL(new Blob([text], { type: 'text/plain;charset=utf-8' }));
  Object.assign(document.createElement('a'), { href, download: name }).click();
  setTimeout(() => URL.revokeObjectURL(href), PATIENCE);
  return `Downloads/${name}`;
};
