import { zeroPad } from './zeroPad';

/** Seconds as minutes and seconds, "60:00" for an hour. */
export const formatToMMss = (seconds = 0) =>
  `${zeroPad(Math.floor(seconds / 60), 2)}:${zeroPad(seconds % 60, 2)}`;
