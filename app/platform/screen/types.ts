export type Orientation = 'portrait' | 'landscape';

/** The phone's display: whether it may sleep or turn, and the picture that covers the start. */
export interface ScreenFacility {
  /** Keeps the display on until the returned function is called. */
  keepAwake(): () => void;
  lock(orientation: Orientation): void;
  /** Lets the display follow the phone again. */
  unlock(): void;
  hideSplash(): void;
  /** The first screen stands. A browser uncovers it at once; phones keep their picture until `hideSplash`. */
  uncover(): void;
  /** Resolves a moment after a browser has begun to uncover the first screen; nothing from then on, and on phones. */
  covered?: Promise<void>;
}
