/** The device's key-value store, without a limit that the app's state could meet. */
export interface DeviceStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** Calls back when the app may be about to end, while there is still time to write. */
  onLeave(callback: () => void): () => void;
}
