import axios from 'axios';
import type { FormFile } from './types';

export const formFile: FormFile = {
  async toFormFile({ uri, type, name }) {
    const { data } = await axios.get<Blob>(uri, { responseType: 'blob' });
    return new File([data], name, { type });
  },
};
