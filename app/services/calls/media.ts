import { rtc } from '@/platform/rtc';
import type { Media, Peer, PeerHolder } from '@/platform/rtc/types';
import { appBridge } from '@/services/appBridge';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';

/** What both kinds of calls do with the store, and with the own camera and microphone. */
export const rtcState = () => appBridge.store!.getState().webRTC;
export const dispatch = (action: { type: string }) => void appBridge.store?.dispatch(action);
export const setStatus = (status: string) => dispatch(WebRTCActions.setCallStatus(status));
export const localMedia = () => rtcState().localStream as Media | null;

/** Null when camera or microphone can't be had. Who only wants to talk needs no camera. */
export async function getStream(front = true, video = true): Promise<Media | null> {
  try {
    return await rtc.open({ front, video: true });
  } catch {
    return video ? null : rtc.open({ front, video: false }).catch(() => null);
  }
}

export const showsVideo = (media: unknown) =>
  ((media as Media | null)?.getVideoTracks() ?? []).some(({ enabled }) => enabled);

export const enable = (tracks: { enabled: boolean }[], on: boolean) => {
  for (const track of tracks) track.enabled = on;
};

export const turnCamera = (media: Media, peer: Peer | null | undefined) =>
  void rtc.turnCamera(media, peer ?? null).catch((error) => console.warn('[call]', error));

/** From here on nobody sees or hears the user. */
export function letGo(holder?: PeerHolder | null) {
  const media = localMedia();
  closeLine(holder);
  if (media) rtc.release(media);
  dispatch(WebRTCActions.setLocalStream(null));
  dispatch(WebRTCActions.setRemoteStream(null));
}

export function closeLine(holder?: PeerHolder | null) {
  holder?.current?.close();
  if (holder) holder.current = null;
}
