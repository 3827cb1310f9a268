import { formFile } from '@/platform/formFile';
import type { UploadFile } from '@/platform/formFile/types';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { post, type SendOptions } from './send';

export type { UploadFile };

interface UploadValues {
  [key: string]: UploadFile[] | string[] | number | null | undefined;
  /** Pictures as text: one part holds the whole list in the servers' own notation. */
  file_content?: string[] | null;
}

/** The form of the upload services. Lists become parts named "key[]"; a null counts as given. */
async function fill(form: FormData, values: UploadValues) {
  for (const [key, value] of Object.entries(values)) {
    if (value === undefined) continue;
    if (key === 'file_content') {
      if (Array.isArray(value)) form.append(key, `[${value.map((text) => `"${text as string}"`).join(',')}]`);
    } else if (Array.isArray(value)) {
      for (const file of value) {
        form.append(`${key}[]`, typeof file === 'string' ? file : await formFile.toFormFile(file));
      }
    } else form.append(key, String(value));
  }
}

/** The code of a call that never left, since a file of this phone can't be read any more. */
export const FILE_GONE = 'FILE_GONE';

/** Sends a form that may hold files of this phone. A file that can't be read fails the call. */
export async function sendForm<Data = unknown, More extends object = object>(
  url: string,
  write: (form: FormData) => Promise<void>,
  options: SendOptions,
): Promise<ApiResponse<Data, More>> {
  const form = new FormData();
  try {
    await write(form);
  } catch {
    const message = 'Không đọc được ảnh này trên máy nữa. Bạn chọn lại nhé!';
    return { status: 'error', code: FILE_GONE, message, errors: null } as ApiResponse<Data, More>;
  }
  return post<Data, More>(url, form, options);
}

/** Resolves with the addresses of the stored files, in their order. */
export const upload = (url: string, values: UploadValues, notShowError: boolean) =>
  sendForm<string[]>(url, (form) => fill(form, values), {
    headers: { 'content-type': 'multipart/form-data;' },
    notShowError,
  });
