/** What one step changes. All removals come first. */
export interface StorageChange {
  set: Record<string, string>;
  remove?: string[];
  /** Every entry whose key begins with one of these goes. */
  removeAll?: string[];
}

/** The device's key-value store, without a limit that the app's state could meet. */
export interface DeviceStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** Calls back when the app may be about to end, while there is still time to write. */
  onLeave(callback: () => void): () => void;
  /** The entries whose keys begin so, in the order of their keys. Only `change` writes them. */
  getAll(beginning: string): Promise<[key: string, value: string][]>;
  /** Either all of it is there after a crash, or nothing. */
  change(change: StorageChange): Promise<void>;
}
