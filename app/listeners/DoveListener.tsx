import { usePakoClock } from './usePakoClock';
import { useGameRefresh } from './useGameRefresh';

/** Keeps the game's data fresh, and the mascot hungry and sleepy at its times. */
export default function DoveListener() {
  useGameRefresh();
  usePakoClock();
  return null;
}
