import { AccessibilityInfo } from 'react-native';
import type { Speech } from './types';

export const speech: Speech = {
  say: (words) => AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true }),
  // iPhones know no live texts, and Android misses those that have just come.
  live: () => null,
};
