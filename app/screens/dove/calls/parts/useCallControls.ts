import { useEffect, useState } from 'react';
import { tellRefused } from '@/services/pickPhoto';
import WebRTCWSUtil from '@/services/calls/WebRTCWSUtil';
import { useVideo } from '@/store/calls/selectors';

/** What the user does to a running call. `video`: it begins with the camera on. */
export function useCallControls(video: boolean) {
  const remoteVideo = useVideo();
  const [muted, setMuted] = useState(false);
  const [cameraOn, setCameraOn] = useState(video);
  const [speakerOn, setSpeakerOn] = useState(video);

  // A picture is looked at from a distance.
  useEffect(() => {
    if (!cameraOn && !remoteVideo) return;
    WebRTCWSUtil.loudSperker(true);
    setSpeakerOn(true);
    WebRTCWSUtil.keepScreenOn(true);
  }, [cameraOn, remoteVideo]);

  return {
    muted,
    cameraOn,
    speakerOn,
    toggleMute() {
      WebRTCWSUtil.setMute(!muted);
      setMuted(!muted);
    },
    toggleCamera() {
      if (!WebRTCWSUtil.toggleCamera(!cameraOn) && !cameraOn) return tellRefused('máy ảnh');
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
