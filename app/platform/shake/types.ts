export interface Shake {
  /** Calls the listener whenever somebody shakes the phone; returns the function that ends it. */
  listen(listener: () => void): () => void;
  /** Does as if somebody had: a desk and a simulator can't be shaken. */
  pretend(): void;
}
