export interface Place {
  latitude: number;
  longitude: number;
}

export interface Position {
  /**
   * Tells where the phone is, now and after every few steps, until the function that it gives is called. The user has
   * allowed it before (`permissions`). `lost` when the phone can't know: its own switch may be off.
   */
  follow(tell: (place: Place) => void, lost: () => void): () => void;
}
