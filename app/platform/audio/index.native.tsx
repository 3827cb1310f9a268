import { useEffect, useRef, useState } from 'react';
import { Audio, AudioContext, AudioManager, PlaybackNotificationManager } from 'react-native-audio-api';
import type { MediaControls, SoundProps } from './types';

let context: AudioContext | undefined;

export function Sound(props: SoundProps) {
  const { url, isPlaying, startAt } = props;
  const latest = useRef(props);
  latest.current = props;
  const sound = useRef<React.ComponentRef<typeof Audio>>(null);
  const [isLoaded, setLoaded] = useState(false);
  const first = useRef(startAt);
  const wasStopped = useRef(false);
  context ??= new AudioContext();

  useEffect(() => {
    const interruption = AudioManager.addSystemEventListener('interruption', ({ type, shouldResume }) => {
      const { isPlaying: wasPlaying, onInterrupt } = latest.current;
      if (type === 'began' && wasPlaying) {
        wasStopped.current = true;
        onInterrupt(false);
      }
      // Only music that the phone has stopped goes on by itself.
      if (type === 'ended' && shouldResume && wasStopped.current) onInterrupt(true);
      if (type === 'ended') wasStopped.current = false;
    });
    return () => interruption?.remove();
  }, []);

  useEffect(() => {
    if (!isLoaded) return;
    if (isPlaying) sound.current?.play();
    else sound.current?.pause();
  }, [isPlaying, isLoaded]);

  return (
    <Audio
      ref={sound}
      context={context}
      source={url}
      preload="auto"
      onLoad={() => {
        if (first.current) sound.current?.seekToTime(first.current);
        setLoaded(true);
      }}
      onPositionChange={(seconds) => latest.current.onPosition(seconds)}
      onEnded={() => latest.current.onEnd()}
      onError={() => latest.current.onError()}
    />
  );
}

let hasKeys = false;
/** A key that is named before there is a notification would show an empty one. */
async function notify(info: Parameters<typeof PlaybackNotificationManager.show>[0]) {
  await PlaybackNotificationManager.show(info);
  if (hasKeys) return;
  hasKeys = true;
  for (const control of ['play', 'pause', 'nextTrack', 'previousTrack'] as const)
    await PlaybackNotificationManager.enableControl(control, true);
}

export const mediaControls: MediaControls = {
  async setUp() {
    AudioManager.setAudioSessionOptions({
      iosCategory: 'playback',
      iosMode: 'default',
      iosOptions: ['allowAirPlay', 'allowBluetoothA2DP'],
    });
    AudioManager.observeAudioInterruptions(true);
    await AudioManager.setAudioSessionActivity(true);
  },
  show({ position, isPlaying, ...info }) {
    const state = isPlaying ? 'playing' : 'paused';
    void notify({ ...info, elapsedTime: position, state }).catch(() => {});
  },
  hide() {
    // Android forgets the keys with the notification.
    hasKeys = false;
    void PlaybackNotificationManager.hide().catch(() => {});
  },
  listen({ play, pause, previous, next }) {
    PlaybackNotificationManager.addEventListener('playbackNotificationPlay', play);
    PlaybackNotificationManager.addEventListener('playbackNotificationPause', pause);
    PlaybackNotificationManager.addEventListener('playbackNotificationPreviousTrack', previous);
    PlaybackNotificationManager.addEventListener('playbackNotificationNextTrack', next);
  },
};
