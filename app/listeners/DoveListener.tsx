import { usePakoClock } from './usePakoClock';
import { useGameRefresh } from './useGameRefresh';
import { useHomeAhead } from './useHomeAhead';

/** Keeps the game's data fresh, and the mascot hungry and sleepy at its times. */
export default function DoveListener() {
  useGameRefresh();
  usePakoClock();
  useHomeAhead();
  return null;
}
