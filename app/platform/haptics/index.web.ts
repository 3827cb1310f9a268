/*
 * Numbers are milliseconds; lists alternate buzz and pause. Without vibrate nothing happens.
 */
import type { Haptics } from './types';

export const haptics: Haptics = {
  impactLight: () => void navigator.vibrate?.(8),
  impactHeavy: () => void navigator.vibrate?.(25),
  success: () => void navigator.vibrate?.([10, 40, 20]),
  failure: () => void navigator.vibrate?.([30, 50, 30]),
};
