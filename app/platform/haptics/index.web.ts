import type { Haptics } from './types';

export const haptics: Haptics = {
  impactLight: () => void navigator.vibrate?.(8),
};
