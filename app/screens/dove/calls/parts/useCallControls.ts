import { useEffect, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { tellRefused } from '@/services/pickPhoto';
import WebRTCWSUtil from '@/services/calls/WebRTCWSUtil';
import { useAudio, useLocalStream, useVideo } from '@/store/calls/selectors';

/** What the user does to a running call. `video`: it begins with the camera on. */
export function useCallControls(video: boolean) {
  const remoteVideo = useVideo();
  // The phone's own call screen has such a button, too.
  const muted = !useAudio();
  const [cameraOn, setCameraOn] = useState(video);
  const [speakerOn, setSpeakerOn] = useState(video);

  // A picture is looked at from a distance.
  useEffect(() => {
    if (!cameraOn && !remoteVideo) return;
    WebRTCWSUtil.loudSperker(true);
    setSpeakerOn(true);
    WebRTCWSUtil.keepScreenOn(true);
  }, [cameraOn, remoteVideo]);

  // What was chosen while camera and microphone were opening counts as soon as they are open.
  const isOpen = Boolean(useLocalStream());
  const catchUp = useEffectEvent(() => {
    if (muted) WebRTCWSUtil.setMute(true);
    if (cameraOn === video && WebRTCWSUtil.isLocalVideo() === cameraOn) return;
    if (WebRTCWSUtil.toggleCamera(cameraOn) || !cameraOn) return;
    setCameraOn(false);
    tellRefused('máy ảnh');
  });
  useEffect(() => {
    if (isOpen) catchUp();
  }, [isOpen]);

  return {
    muted,
    cameraOn,
    speakerOn,
    toggleMute: () => WebRTCWSUtil.setMute(!muted),
    toggleCamera() {
      if (!WebRTCWSUtil.toggleCamera(!cameraOn) && !cameraOn && isOpen) return tellRefused('máy ảnh');
      setCameraOn(!cameraOn);
    },
    switchCamera: () => WebRTCWSUtil.switchCamera(),
    toggleSpeaker() {
      WebRTCWSUtil.loudSperker(!speakerOn);
      setSpeakerOn(!speakerOn);
    },
  };
}

export type Controls = ReturnType<typeof useCallControls>;
