import { useEffect, useRef } from 'react';
import type { MediaControls, SoundProps } from './types';

export function Sound(props: SoundProps) {
  const { url, isPlaying, startAt } = props;
  const latest = useRef(props);
  latest.current = props;
  const sound = useRef<HTMLAudioElement>(undefined);
  const first = useRef(startAt);

  useEffect(() => {
    const audio = new Audio(url);
    sound.current = audio;
    let isHere = true;
    const on = (event: string, work: (now: SoundProps) => void) =>
      audio.addEventListener(event, () => isHere && work(latest.current));
    if (first.current) audio.currentTime = first.current;
    on('timeupdate', ({ onPosition }) => onPosition(audio.currentTime));
    on('ended', ({ onEnd }) => onEnd());
    on('error', ({ onError }) => onError());
    // The end pauses it, too.
    on('pause', (now) => !audio.ended && now.isPlaying && now.onInterrupt(false));
    return () => {
      isHere = false;
      audio.pause();
      audio.removeAttribute('src');
      audio.load();
    };
  }, [url]);

  useEffect(() => {
    const audio = sound.current;
    if (!audio) return;
    if (!isPlaying) audio.pause();
    else
      audio.play().catch((error: Error) => {
        // Browsers play nothing before the first press on the page.
        if (error.name === 'NotAllowedError') latest.current.onInterrupt(false);
      });
  }, [isPlaying, url]);
  return null;
}

const session = () => (typeof navigator === 'undefined' ? undefined : navigator.mediaSession);

export const mediaControls: MediaControls = {
  setUp: () => Promise.resolve(),
  show({ title, artist, artwork, duration, position, isPlaying }) {
    const shown = session();
    if (!shown) return;
    shown.metadata = new MediaMetadata({ title, artist, artwork: artwork ? [{ src: artwork }] : [] });
    shown.playbackState = isPlaying ? 'playing' : 'paused';
    if (duration > 0) shown.setPositionState({ duration, position: Math.min(position, duration) });
  },
  hide() {
    const shown = session();
    if (!shown) return;
    shown.metadata = null;
    shown.playbackState = 'none';
  },
  listen({ play, pause, previous, next }) {
    const shown = session();
    shown?.setActionHandler('play', play);
    shown?.setActionHandler('pause', pause);
    shown?.setActionHandler('previoustrack', previous);
    shown?.setActionHandler('nexttrack', next);
  },
};
