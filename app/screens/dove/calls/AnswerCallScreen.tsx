import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isOver } from '@/services/calls/CallStatus';
import WebRTCWSUtil, { CallStatus } from '@/services/calls/WebRTCWSUtil';
import { tellRefused } from '@/services/pickPhoto';
import { useCallId, useCallInfo, useCallStatus, useLocalStream, useVideo } from '@/store/calls/selectors';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { useAppDispatch } from '@/store/hooks';
import { formatToMMss } from '@/utils/formatToMMss';
import CallStage from './parts/CallStage';
import { useCallControls } from './parts/useCallControls';
import { useCloseScreen } from './parts/useCloseScreen';
import { useTalkTime } from './parts/useTalkTime';
import WebRTCWSView from './parts/WebRTCWSView';

/** How long the last word on the call stays (ms). */
const LINGER = 200;

/** The user has answered a friend's call on the phone's call screen. */
export default function AnswerCallScreen() {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const callId = useCallId();
  const callInfo = useCallInfo();
  const callStatus = useCallStatus();
  const remoteVideo = useVideo();
  const local = useLocalStream();
  const [video] = useState(() => WebRTCWSUtil.hasVideo());
  const controls = useCallControls(video);
  const { cameraOn } = controls;
  const [isRefused, setRefused] = useState(false);
  const close = useCloseScreen();

  const isEnding = useRef(false);
  const end = () => {
    if (isEnding.current) return;
    isEnding.current = true;
    dispatch(WebRTCActions.setCallingState(false));
    setTimeout(close, LINGER);
  };
  const endWithCall = useEffectEvent(end);
  const isGone = !callId || isOver(callStatus);
  useEffect(() => {
    if (isGone) endWithCall();
  }, [isGone]);

  const isTalking = callStatus === CallStatus.CALL_IN_CALL;
  const seconds = useTalkTime(isTalking);
  const state = () => {
    if (isRefused) return 'Chưa mở được micro hoặc máy ảnh';
    return isTalking ? formatToMMss(seconds) : 'Đang kết nối';
  };

  return (
    <CallStage
      person={callInfo?.caller}
      state={state()}
      isTalking={isTalking}
      hasPicture={(cameraOn && Boolean(local)) || (isTalking && remoteVideo)}
      hidesPerson={isTalking && (cameraOn || remoteVideo)}
      controls={controls}
      onEnd={end}
    >
      {callId && (
        <WebRTCWSView
          type="callee"
          channel="videoCalls"
          callId={callId}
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
