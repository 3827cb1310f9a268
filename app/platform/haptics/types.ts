export interface Haptics {
  /** The short tick of a pressed button. */
  impactLight(): void;
}
