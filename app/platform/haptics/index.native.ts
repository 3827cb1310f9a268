import * as Expo from 'expo-haptics';
import type { Haptics } from './types';

export const haptics: Haptics = {
  impactLight: () => void Expo.impactAsync(Expo.ImpactFeedbackStyle.Light).catch(() => {}),
};
