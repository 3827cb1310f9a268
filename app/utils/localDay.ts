import { zeroPad } from './zeroPad';

/** The local date, "YYYY-MM-DD". The engine's own formatter takes tens of milliseconds to get ready. */
export const localDay = (date: Date) =>
  `${date.getFullYear()}-${zeroPad(date.getMonth() + 1, 2)}-${zeroPad(date.getDate(), 2)}`;
