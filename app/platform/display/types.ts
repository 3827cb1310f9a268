export interface Size {
  width: number;
  height: number;
}

/** The display in layout units, as it is when the app starts. */
export interface Display {
  /** The whole screen, system bars included. */
  screen: Size;
  /** What of it the app has. */
  window: Size;
  statusBarHeight: number;
}
