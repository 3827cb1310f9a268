/** A picked or captured file: its address on this device, its MIME type and its name. */
export interface UploadFile {
  uri: string;
  type: string;
  name: string;
}

export interface FormFile {
  /** What a form takes for a file of this device; it rejects when the file is gone. */
  toFormFile(file: UploadFile): Promise<Blob>;
}
