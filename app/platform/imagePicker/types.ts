export interface PickedImage {
  uri: string;
  type: string;
  name: string;
  width: number;
  height: number;
  /** Bytes, when the phone tells. */
  size?: number;
  /** Of a film, in seconds. */
  duration?: number;
}

export interface PickOptions {
  /** The longer side at the most, in pixels. */
  maxSize: number;
  /** 0 to 1. */
  quality: number;
  /** The library offers films, too. They come as they are. */
  films?: boolean;
}

export interface ImagePicker {
  /** Null when the user gives up; fails when the picture can't be read. Screens ask `pickPhoto`. */
  fromLibrary(options: PickOptions): Promise<PickedImage | null>;
  fromCamera(options: PickOptions): Promise<PickedImage | null>;
  /** Up to `limit` pictures. Those that can't be read are left out; fails when none can. */
  severalFromLibrary(options: PickOptions, limit: number): Promise<PickedImage[]>;
}
