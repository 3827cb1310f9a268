import { isValidNumber } from '@/utils/isValidNumber';
import { zeroPad } from '@/utils/zeroPad';

const numberOf = (value: unknown) => (isValidNumber(value) ? Number(value) : 0);

/** "mm:ss", with the hours before it from the first one on; they go on counting after a day. */
export function asDuration(duration: unknown) {
  const seconds = Math.floor(numberOf(duration));
  const parts = [Math.floor(seconds / 60) % 60, seconds % 60];
  const hours = Math.floor(seconds / 3600);
  return (hours ? [hours, ...parts] : parts).map((part) => zeroPad(part, 2)).join(':');
}

/** Kilobytes as the network bills them: a thousand make a megabyte. */
export const asVolume = (kilobytes: unknown) => `${(numberOf(kilobytes) / 1000).toFixed(2)} MB`;
