import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { Display } from './types';

const screen = Dimensions.get('screen');
/** An Android app that a push has started has no window yet: most phones have a status bar and three buttons. */
const { frame, insets } = initialWindowMetrics?.frame.height
  ? initialWindowMetrics
  : { frame: screen, insets: { top: 24, bottom: 48 } };

export const display: Display = {
  screen,
  window: Dimensions.get('window'),
  // Only Android tells the bar's height; on an iPhone the safe area begins below it.
  statusBarHeight: StatusBar.currentHeight ?? insets.top,
  room: frame.height - insets.top - insets.bottom,
};
