import { useState, type ComponentProps } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CallStatus } from '@/services/calls/CallStatus';
import { tellRefused } from '@/services/pickPhoto';
import { useCallStatus, useLocalStream, useVideo } from '@/store/calls/selectors';
import { formatToMMss } from '@/utils/formatToMMss';
import CallStage from './CallStage';
import { useCallControls } from './useCallControls';
import { useTalkTime } from './useTalkTime';
import WebRTCWSView from './WebRTCWSView';

interface Props extends Pick<ComponentProps<typeof CallStage>, 'person' | 'onEnd'> {
  /** It begins with the camera on. */
  video: boolean;
  /** How far it is, before anybody talks. */
  waiting: string;
  /** Which end of the call this phone is; null when there is none any more. */
  end: Pick<ComponentProps<typeof WebRTCWSView>, 'callee' | 'callId' | 'channel' | 'type'> | null;
}

/** A call between two friends, whoever has begun it. */
export default function FriendCall({ person, video, waiting, end, onEnd }: Props) {
  const { top } = useSafeAreaInsets();
  const remoteVideo = useVideo();
  const local = useLocalStream();
  const controls = useCallControls(video);
  const { cameraOn } = controls;
  const [isRefused, setRefused] = useState(false);
  const isTalking = useCallStatus() === CallStatus.CALL_IN_CALL;
  const seconds = useTalkTime(isTalking);
  const state = isTalking ? formatToMMss(seconds) : waiting;
  return (
    <CallStage
      person={person}
      state={isRefused ? 'Chưa mở được micro hoặc camera' : state}
      isTalking={isTalking}
      hasPicture={(cameraOn && Boolean(local)) || (isTalking && remoteVideo)}
      hidesPerson={isTalking && (cameraOn || remoteVideo)}
      controls={controls}
      onEnd={onEnd}
    >
      {end && (
        <WebRTCWSView
          {...end}
          video={cameraOn}
          paddingRight={30}
          paddingTop={top + 30}
          onRefused={() => {
            setRefused(true);
            tellRefused('micro và máy ảnh');
          }}
        />
      )}
    </CallStage>
  );
}
