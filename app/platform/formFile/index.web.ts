/*
 * Fetches the picked file's bytes and wraps them in a File with its name and type.
 */
import { sendHttp } from '../network/sendHttp';
import type { FormFile } from './types';

export const formFile: FormFile = {
  async toFormFile({ uri, type, name }) {
    const { data } = await sendHttp({ method: 'get', url: uri, asFile: true });
    return new File([data as Blob], name, { type });
  },
};
