/** How a call sounds on this phone. */
export interface CallAudio {
  /** The phone's sound belongs to the call from now on. */
  start(media: 'audio' | 'video'): void;
  stop(): void;
  /** The app's own ringtone, which a caller hears until somebody answers. The call has started. */
  startRingtone(): void;
  stopRingtone(): void;
  speaker(on: boolean): void;
  keepScreenOn(on: boolean): void;
}
