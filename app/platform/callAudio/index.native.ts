import InCallManager from 'react-native-incall-manager';
import type { CallAudio } from './types';

export const callAudio: CallAudio = {
  start: (media) => InCallManager.start({ media }),
  stop: () => InCallManager.stop(),
  // The sound that the build packs under the module's own name; without a vibration, until it is stopped.
  startRingtone: () => InCallManager.startRingtone('_BUNDLE_', 0, 'playback', 0),
  stopRingtone() {
    InCallManager.stopRingtone();
    InCallManager.stopRingback();
  },
  speaker: (on) => InCallManager.setForceSpeakerphoneOn(on),
  keepScreenOn: (on) => InCallManager.setKeepScreenOn(on),
};
