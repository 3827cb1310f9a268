import { onStandinEvent } from '../standinEvents';
import type { VoipPush, VoipPushFacility } from './types';

export const voipPush: VoipPushFacility = {
  start({ onToken, onPush }) {
    onToken('browser-voip');
    onStandinEvent('voip', (push) => onPush(push as VoipPush));
  },
};
