export interface Clipboard {
  /** Resolves with false when the system refuses. */
  setText(text: string): Promise<boolean>;
}
