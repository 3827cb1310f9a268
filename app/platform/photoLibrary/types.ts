export type MediaType = 'photo' | 'video';

/** The user's own pictures and videos. */
export interface PhotoLibrary {
  /** Asks the user if the phone still may; false when they refuse. */
  mayAdd(): Promise<boolean>;
  /**
   * Brings a web address to this device and gives the file's address; rejects when there is nothing to bring.
   * Whatever ending `name` has, the picture is kept under that of its real kind.
   */
  download(url: string, name: string): Promise<string>;
  add(uri: string, name: string): Promise<unknown>;
}
