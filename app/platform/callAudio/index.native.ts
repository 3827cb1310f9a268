import InCallManager from 'react-native-incall-manager';
import type { CallAudio } from './types';

/** What the user has chosen. A call that starts forgets it. */
let isLoud: boolean | undefined;

export const callAudio: CallAudio = {
  start(media) {
    InCallManager.start({ media });
    if (isLoud !== undefined) InCallManager.setForceSpeakerphoneOn(isLoud);
  },
  stop() {
    isLoud = undefined;
    InCallManager.stop();
  },
  // The build packs it under the module's own name. The module's ringtone would take the sound from the call for good.
  startRingtone: () => InCallManager.startRingback('_BUNDLE_'),
  stopRingtone: () => InCallManager.stopRingback(),
  speaker(on) {
    isLoud = on;
    InCallManager.setForceSpeakerphoneOn(on);
  },
  keepScreenOn: (on) => InCallManager.setKeepScreenOn(on),
};
