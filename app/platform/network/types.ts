/** "none" without a connection, "other" for wired and unknown ones. */
export type NetworkType = 'wifi' | 'cellular' | 'none' | 'other';

export interface NetworkFacility {
  type(): Promise<NetworkType>;
  /** Reports each change, and the present type first; returns the function that ends it. */
  listen(listener: (type: NetworkType) => void): () => void;
  /** Request headers that this platform lets the app set. */
  allowedHeader(name: string): boolean;
}
