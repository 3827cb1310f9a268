export interface Haptics {
  /** The short tick of a pressed button. */
  impactLight(): void;
  /** Tells the finger that it has gone far enough. */
  impactHeavy(): void;
  /** Something was won or right. */
  success(): void;
  /** Something was wrong. */
  failure(): void;
}
