import type { ComponentType } from 'react';

export interface SoundProps {
  /** Address of an ordinary sound file. */
  url: string;
  isPlaying: boolean;
  /** Where it begins (seconds). */
  startAt: number;
  onPosition: (seconds: number) => void;
  onEnd: () => void;
  /** It can't be played. */
  onError: () => void;
  /** The phone has stopped it, or lets it go on: a call, an alarm, headphones that were pulled out. */
  onInterrupt: (isPlaying: boolean) => void;
}

/** One sound, for as long as it is mounted. It draws nothing. */
export type Sound = ComponentType<SoundProps>;

export interface PlayingInfo {
  title: string;
  artist: string;
  /** Address of a picture. */
  artwork?: string;
  /** In seconds. */
  duration: number;
  position: number;
  isPlaying: boolean;
}

export type MediaKey = 'play' | 'pause' | 'previous' | 'next';

/** The lock screen, the notification and the keys of headphones and keyboards. */
export interface MediaControls {
  /** Gets the phone ready for music that goes on behind other apps. */
  setUp: () => Promise<void>;
  show: (info: PlayingInfo) => void;
  hide: () => void;
  listen: (handlers: Record<MediaKey, () => void>) => void;
}
