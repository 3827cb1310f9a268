import { formFile } from '@/platform/formFile';
import type { UploadFile } from '@/platform/formFile/types';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { post } from './send';

export type { UploadFile };

interface UploadValues {
  [key: string]: UploadFile[] | string[] | number | null | undefined;
  /** Pictures as text: one part holds the whole list in the servers' own notation. */
  file_content?: string[] | null;
}

/** The form of the upload services. Lists become parts named "key[]"; a null counts as given. */
async function toForm(values: UploadValues): Promise<FormData> {
  const form = new FormData();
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
  return form;
}

/** Resolves with the addresses of the stored files, in their order. A file that can't be read fails the call. */
export async function upload(
  url: string,
  values: UploadValues,
  notShowError: boolean,
): Promise<ApiResponse<string[]>> {
  try {
    const form = await toForm(values);
    return await post<string[]>(url, form, {
      headers: { 'content-type': 'multipart/form-data;' },
      notShowError,
    });
  } catch (error) {
    return { status: 'error', message: (error as Error).message, errors: null };
  }
}
