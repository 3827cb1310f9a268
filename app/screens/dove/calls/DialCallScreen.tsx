import { useEffect, useRef, useState } from 'react';
import type { ScreenProps } from '@/navigation/params';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { CallStatus, isOver } from '@/services/calls/CallStatus';
import { useCallStatus } from '@/store/calls/selectors';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import FriendCall from './parts/FriendCall';
import { useCloseScreen } from './parts/useCloseScreen';
import { useContestMission } from './parts/useContestMission';

/** The user calls a friend. */
export default function DialCallScreen({ navigation, route }: ScreenProps<'DialCallScreen'>) {
  const { callee, video } = route.params;
  const dispatch = useAppDispatch();
  // First, since what follows reads it: until the other side says what it shows, it is like the call.
  useState(() => void dispatch(WebRTCActions.setVideo(video)));
  const callStatus = useCallStatus();
  // The server hears no call of this phone any more.
  const isElsewhere = useAppSelector(({ account }) => account.isElsewhere);
  const isLost = isElsewhere && callStatus !== CallStatus.CALL_IN_CALL;
  const close = useCloseScreen();
  useContestMission(navigation);

  const end = useEffectEvent(close);
  const hasBegun = useRef(false);
  useEffect(() => {
    if (isLost || isOver(callStatus) || (hasBegun.current && !callStatus)) end();
    hasBegun.current = Boolean(callStatus);
  }, [callStatus, isLost]);

  return (
    <FriendCall
      person={callee}
      video={video}
      waiting={callStatus === CallStatus.CALL_RING ? 'Đang đổ chuông' : 'Đang kết nối'}
      end={{ callee }}
      onEnd={close}
    />
  );
}
