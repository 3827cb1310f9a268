import { Asset } from 'expo-asset';
import { screen } from '../screen';
import type { CallAudio } from './types';

let ringtone: HTMLAudioElement | undefined;
let sleep: (() => void) | undefined;

/** A computer has one loudspeaker, and the picture's own element plays what the other side says. */
export const callAudio: CallAudio = {
  start: () => {},
  stop: () => {},
  startRingtone() {
    ringtone ??= new Audio(Asset.fromModule(require('../../assets/sounds/ringtone.mp3')).uri);
    ringtone.loop = true;
    // A browser may keep silent until the page has been touched.
    void ringtone.play().catch(() => {});
  },
  stopRingtone() {
    ringtone?.pause();
    if (ringtone) ringtone.currentTime = 0;
  },
  speaker: () => {},
  keepScreenOn(on) {
    sleep?.();
    sleep = on ? screen.keepAwake() : undefined;
  },
};
