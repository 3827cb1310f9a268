import type { FormFile } from './types';

export const formFile: FormFile = {
  // The phone's own form reads the file itself when it is sent.
  toFormFile: (file) => Promise.resolve(file as unknown as Blob),
};
