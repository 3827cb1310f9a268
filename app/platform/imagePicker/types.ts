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
  /** A PNG or GIF of no more bytes stays what it is, transparent or moving. Any other picture comes as a JPEG. */
  light?: number;
  /** The library offers films, too. Android's come as they are. */
  films?: boolean;
}

export interface ImagePicker {
  /** Whether each choice ends: older browsers don't tell that their chooser was closed. */
  tellsEnd: boolean;
  /** Null when the user gives up; fails when the picture can't be read. Screens ask `pickPhoto`. */
  fromLibrary(options: PickOptions): Promise<PickedImage | null>;
  fromCamera(options: PickOptions): Promise<PickedImage | null>;
  /** Up to `limit` pictures. Those that can't be read are left out; fails when none can. */
  severalFromLibrary(options: PickOptions, limit: number): Promise<PickedImage[]>;
}
