import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { device } from '../device';
import type { Display } from './types';

const screen = Dimensions.get('screen');
const isIphone = device.os === 'ios';

/** Most Android phones have a status bar and three buttons, and all lower iPhones a home button. */
const usualBars = () => {
  if (!isIphone) return { top: 24, bottom: 48 };
  return screen.height > 800 ? { top: 59, bottom: 34 } : { top: 20, bottom: 0 };
};

/** An app that a push has started has no window yet. */
const metrics = initialWindowMetrics?.frame.height
  ? initialWindowMetrics
  : {
      frame: { x: 0, y: 0, width: screen.width, height: screen.height },
      insets: { left: 0, right: 0, ...usualBars() },
    };

export const display: Display = {
  screen,
  window: Dimensions.get('window'),
  // Only Android tells the bar's height; on an iPhone the safe area begins below it.
  statusBarHeight: StatusBar.currentHeight ?? metrics.insets.top,
  room: metrics.frame.height - metrics.insets.top - metrics.insets.bottom,
  // Whoever answers on a locked iPhone talks before there is a window, and what listens for calls is drawn, too.
  metrics: isIphone ? metrics : initialWindowMetrics,
};
