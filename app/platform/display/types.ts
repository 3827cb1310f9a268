import type { Metrics } from 'react-native-safe-area-context';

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
  /** The height between the phone's own bars: the app draws below them, too, but nothing can be pressed there. */
  room: number;
  /** What the app is drawn with until its window tells. Without them it waits for the window. */
  metrics: Metrics | null;
}
