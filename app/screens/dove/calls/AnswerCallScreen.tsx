import { useEffect, useRef, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isOver } from '@/services/calls/CallStatus';
import WebRTCWSUtil from '@/services/calls/WebRTCWSUtil';
import { useCallId, useCallInfo, useCallStatus } from '@/store/calls/selectors';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { useAppDispatch } from '@/store/hooks';
import FriendCall from './parts/FriendCall';
import { useCloseScreen } from './parts/useCloseScreen';

/** How long the last word on the call stays (ms). */
const LINGER = 200;

/** The user has answered a friend's call on the phone's call screen. */
export default function AnswerCallScreen() {
  const dispatch = useAppDispatch();
  const current = useCallId();
  // The next call may ring before this screen has gone: it isn't answered with it.
  const [answered] = useState(current);
  const callId = current === answered ? current : null;
  const callInfo = useCallInfo();
  const callStatus = useCallStatus();
  const [video] = useState(() => WebRTCWSUtil.hasVideo());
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

  return (
    <FriendCall
      person={callInfo?.caller}
      video={video}
      waiting="Đang kết nối"
      end={callId ? { type: 'callee', channel: 'videoCalls', callId } : null}
      onEnd={end}
    />
  );
}
