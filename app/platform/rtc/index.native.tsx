import { requireOptionalNativeModule } from 'expo';
import { AppState } from 'react-native';
import { mediaDevices, RTCPeerConnection, RTCView, type MediaStream } from 'react-native-webrtc';
import { makePeer } from './makePeer';
import type { Media, MediaViewProps, Rtc } from './types';

/** Ours, on Android: a notice, without which camera and microphone rest while the app is behind others. */
const notice = requireOptionalNativeModule<{
  talk(title: string, text: string, hasCamera: boolean): void;
  stopTalking(): void;
}>('RNUnlockDevice');

const open = new Set<Media>();

/** Only an app that is seen may show it. */
function tellUse() {
  const hasCamera = [...open].some((media) => media.getVideoTracks().length > 0);
  if (!open.size) notice?.stopTalking();
  else if (AppState.currentState === 'active')
    notice?.talk('Cuộc gọi đang diễn ra', 'Chạm để quay lại cuộc gọi.', hasCamera);
}
AppState.addEventListener('change', () => open.size && tellUse());

interface Device {
  kind: string;
  deviceId: string;
  facing?: string;
}

/** The newest of the cameras on that side: phones list the plain one last. */
async function cameraOf(facing: string) {
  const devices = (await mediaDevices.enumerateDevices()) as Device[];
  return devices.filter((one) => one.kind === 'videoinput' && one.facing === facing).at(-1)?.deviceId;
}

export const rtc: Rtc = {
  connect: (config, listeners) =>
    makePeer(
      new RTCPeerConnection({
        // The library rewrites the list that it is given, and ours belongs to the store.
        ...structuredClone(config ?? {}),
        // An Android that leaves its Wi-Fi finds new ways to the other side. iPhones don't know this.
        continualGatheringPolicy: 'gather_continually',
      } as ConstructorParameters<typeof RTCPeerConnection>[0]),
      listeners,
    ),

  async open({ front, video }) {
    const deviceId = video ? await cameraOf(front ? 'front' : 'environment') : undefined;
    const media = await mediaDevices.getUserMedia({
      audio: true,
      video: video && {
        width: 640,
        height: 480,
        frameRate: 30,
        facingMode: front ? 'user' : 'environment',
        ...(deviceId && { deviceId }),
      },
    });
    if (!media || typeof media === 'boolean') throw new Error('The phone gives no media');
    open.add(media);
    tellUse();
    return media;
  },

  async turnCamera(media) {
    for (const track of (media as MediaStream).getVideoTracks()) {
      const { facingMode } = track.getSettings() as { facingMode?: string };
      await track.applyConstraints({ facingMode: facingMode === 'environment' ? 'user' : 'environment' });
    }
  },

  release(media) {
    for (const track of media.getTracks()) track.stop();
    (media as MediaStream).release();
    open.delete(media);
    tellUse();
  },
};

/** One side's picture. Sound needs no view here: the phone plays what arrives. */
export function MediaView({ media, cover, mirror, label, style }: MediaViewProps) {
  return (
    <RTCView
      streamURL={(media as MediaStream).toURL()}
      objectFit={cover ? 'cover' : 'contain'}
      mirror={mirror}
      accessibilityLabel={label}
      style={style as object}
    />
  );
}
