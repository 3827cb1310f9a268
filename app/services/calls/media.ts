import { rtc } from '@/platform/rtc';
import type { Media, Peer } from '@/platform/rtc/types';

/** What both kinds of calls do with the own camera and microphone. */
export const enable = (tracks: { enabled: boolean }[], on: boolean) => {
  for (const track of tracks) track.enabled = on;
};

export const turnCamera = (media: Media, peer: Peer | null | undefined) =>
  void rtc.turnCamera(media, peer ?? null).catch((error) => console.warn('[call]', error));
