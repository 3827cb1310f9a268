import { AppState } from 'react-native';
import { settings } from '@/constants/settings';
import { device } from '../device';
import { onStandinEvent, takeFromAddress } from '../standinEvents';
import { showNotice, takeNoticesBack } from './notice';
import type { Push, PushPayload } from './types';

/**
 * A page that was opened with `?push={...}` plays an app that a notification's tap has started. What a push says counts as
 * our servers' word, and anybody can write an address: only developers' apps take it.
 */
const readLaunch = (): PushPayload | null => {
  if (settings.secure || typeof location === 'undefined') return null;
  const text = takeFromAddress('push');
  try {
    return text ? (JSON.parse(text) as PushPayload) : null;
  } catch {
    return null;
  }
};
const launch = readLaunch();

let open: (payload: PushPayload) => void = () => {};

export const push: Push = {
  launchPayload: async () => launch,
  start(_channel, { onToken, onForeground, onOpened, onBackground }) {
    onToken(`browser-${device.os}`);
    open = onOpened;
    onStandinEvent('push', (payload) => {
      const inFront = AppState.currentState === 'active';
      if (!inFront) onBackground(payload);
      if (!inFront || onForeground(payload).alert) showNotice(payload, () => onOpened(payload));
    });
    onStandinEvent('opened', onOpened);
  },
  // Here every push shows at once, so there is nothing to post again.
  post: () => {},
  notify: (payload) => showNotice(payload, () => open(payload)),
  takeBack: takeNoticesBack,
  setBadge: () => {},
  bringToFront: () => window.focus(),
};
