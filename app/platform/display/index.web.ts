import { Dimensions } from 'react-native';
import type { Display } from './types';

/** The page plays the whole phone: the computer's own screen around it has no part in the layout. */
const page = Dimensions.get('window');

/** What the phone's bars cover of the page. */
function readBars() {
  const probe = document.createElement('div');
  probe.style.cssText =
    'position:fixed;visibility:hidden;padding:env(safe-area-inset-top) 0 env(safe-area-inset-bottom)';
  document.documentElement.append(probe);
  const { paddingTop, paddingBottom } = getComputedStyle(probe);
  const bars = { top: parseFloat(paddingTop) || 0, bottom: parseFloat(paddingBottom) || 0 };
  probe.remove();
  return bars;
}
const { top, bottom } = readBars();

export const display: Display = {
  screen: page,
  window: page,
  statusBarHeight: top,
  room: page.height - top - bottom,
  metrics: null,
};
