/** A picked or captured file: its address on this device, its MIME type and its name. */
export interface UploadFile {
  uri: string;
  type: string;
  name: string;
}

export const UPLOAD_HEADERS = { 'content-type': 'multipart/form-data;' };

/**
 * The form of the upload services. Lists become parts named "key[]"; `file_content` (pictures as text) is one
 * part that holds the whole list in the servers' own notation. A null counts as given, an absent value doesn't.
 */
export function toUploadForm(values: Record<string, unknown>): FormData {
  const form = new FormData();
  for (const [key, value] of Object.entries(values)) {
    if (value === undefined) continue;
    if (key === 'file_content') {
      if (Array.isArray(value)) form.append(key, `[${value.map((text) => `"${text}"`).join(',')}]`);
    } else if (Array.isArray(value)) {
      for (const file of value) form.append(`${key}[]`, file as Blob);
    } else form.append(key, String(value));
  }
  return form;
}
