import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { Display } from './types';

export const display: Display = {
  screen: Dimensions.get('screen'),
  window: Dimensions.get('window'),
  // Only Android tells the bar's height; on an iPhone the safe area begins below it.
  statusBarHeight: StatusBar.currentHeight ?? initialWindowMetrics?.insets.top ?? 0,
};
