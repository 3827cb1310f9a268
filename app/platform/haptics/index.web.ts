import type { Haptics } from './types';

export const haptics: Haptics = {
  impactLight: () => void navigator.vibrate?.(8),
  impactHeavy: () => void navigator.vibrate?.(25),
};
