import { sendHttp } from '../network/sendHttp';
import type { PhotoLibrary } from './types';

/** The browser keeps it among its downloads. */
export const photoLibrary: PhotoLibrary = {
  mayAdd: async () => true,
  download: async (url) =>
    URL.createObjectURL((await sendHttp({ method: 'get', url, asFile: true })).data as Blob),
  async add(uri, name) {
    const link = document.createElement('a');
    Object.assign(link, { href: uri, download: name });
    link.click();
    return uri;
  },
};
