import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { permissions } from '../permissions';
import { makePeer } from './makePeer';
import type { MediaViewProps, Rtc } from './types';

const SIZE = { width: 640, height: 480, frameRate: 30 };

const refuse = () => Promise.reject(new Error('The user has refused it'));

export const rtc: Rtc = {
  connect: (config, listeners) =>
    makePeer(new RTCPeerConnection((config ?? {}) as RTCConfiguration), listeners),

  async open({ front, video }) {
    for (const what of video ? (['camera', 'microphone'] as const) : (['microphone'] as const))
      if ((await permissions.request(what)) !== 'granted') return refuse();
    if (!navigator.mediaDevices) return refuse();
    return navigator.mediaDevices.getUserMedia({
      audio: true,
      video: video && { ...SIZE, facingMode: front ? 'user' : 'environment' },
    });
  },

  async turnCamera(media, peer) {
    const stream = media as MediaStream;
    const [shown] = stream.getVideoTracks();
    const cameras = (await navigator.mediaDevices.enumerateDevices()).filter(
      ({ kind }) => kind === 'videoinput',
    );
    const at = cameras.findIndex(({ deviceId }) => deviceId === shown?.getSettings().deviceId);
    const next = cameras[(at + 1) % cameras.length];
    if (!shown || cameras.length < 2) return;
    const opened = await navigator.mediaDevices.getUserMedia({
      video: { ...SIZE, deviceId: { exact: next.deviceId } },
    });
    const [track] = opened.getVideoTracks();
    // The call may have ended while the other camera opened.
    if (shown.readyState === 'ended') return track.stop();
    track.enabled = shown.enabled;
    stream.removeTrack(shown);
    stream.addTrack(track);
    shown.stop();
    await peer?.replaceVideo(track);
  },

  release: (media) => media.getTracks().forEach((track) => track.stop()),
};

/** One side's picture and sound. */
export function MediaView({ media, cover, mirror, muted, label, style }: MediaViewProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    const shown = video.current;
    if (!shown) return undefined;
    shown.srcObject = media as MediaStream;
    void shown.play().catch(() => {});
    return () => {
      shown.srcObject = null;
    };
  }, [media]);
  return (
    <View style={style}>
      <video
        ref={video}
        muted={muted}
        playsInline
        aria-label={label}
        style={{
          width: '100%',
          height: '100%',
          objectFit: cover ? 'cover' : 'contain',
          transform: mirror ? 'scaleX(-1)' : undefined,
        }}
      />
    </View>
  );
}
