import type { SecondTap } from './types';

/** So soon (ms), and so near (points), that it still means the first. */
const SOON = 400;
const NEAR = 24;

export const secondTap: SecondTap = (inView) => {
  let last = { at: -Infinity, x: 0, y: 0, place: '' };
  return {
    onStartShouldSetResponderCapture({ nativeEvent: { timestamp: at, pageX: x, pageY: y } }) {
      const tap = { at, x, y, place: inView() };
      const isSecond = tap.at - last.at < SOON && Math.hypot(x - last.x, y - last.y) < NEAR;
      const isUnmeant = isSecond && tap.place !== last.place;
      // A third one means the first, too.
      last = isUnmeant ? { ...tap, place: last.place } : tap;
      // Whoever takes the touch here keeps it from the buttons below.
      return isUnmeant;
    },
  };
};
