import { sendHttp } from '../network/sendHttp';
import type { SaveDownload } from './types';

const PATIENCE = 60_000;

export const saveDownload: SaveDownload = async (url, name) => {
  const { data } = await sendHttp({ method: 'get', url, asFile: true });
  const href = URL.createObjectURL(data as Blob);
  Object.assign(document.createElement('a'), { href, download: name }).click();
  setTimeout(() => URL.revokeObjectURL(href), PATIENCE);
  return true;
};
