/** Addresses with which others open the app. */
export interface Links {
  /** The one that started the app; null when it was started another way. */
  initial(): Promise<string | null>;
  /** Those that come while the app runs. */
  onLink(listener: (address: string) => void): () => void;
}
