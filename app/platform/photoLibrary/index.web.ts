import { sendHttp } from '../network/sendHttp';
import { HEAD, trueName } from './trueName';
import type { PhotoLibrary } from './types';

/** The browser keeps it among its downloads. */
export const photoLibrary: PhotoLibrary = {
  mayAdd: async () => true,
  download: async (url) =>
    URL.createObjectURL((await sendHttp({ method: 'get', url, asFile: true })).data as Blob),
  async add(uri, name) {
    const { data } = await sendHttp({ method: 'get', url: uri, asFile: true });
    const head = await (data as Blob).slice(0, HEAD).arrayBuffer();
    const link = document.createElement('a');
    Object.assign(link, { href: uri, download: trueName(name, new Uint8Array(head)) });
    link.click();
    return uri;
  },
};
