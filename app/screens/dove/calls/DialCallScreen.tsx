import { useEffect, useRef, useState } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { CallStatus, isOver } from '@/services/calls/CallStatus';
import { useCallStatus } from '@/store/calls/selectors';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { thunkCompleteMission } from '@/store/community/operations';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import FriendCall from './parts/FriendCall';
import { useCloseScreen } from './parts/useCloseScreen';

const VIDEO_CALL = 'VIDEO_CALL';

/**
 * The contest's mission counts once the user has called for it, however the call went. The contest comes after this
 * screen, unless the user has turned to another one meanwhile.
 */
function useContestMission({ navigation }: Pick<ScreenProps<'DialCallScreen'>, 'navigation'>) {
  const [pending] = useState(() => store.getState().community.pendingCompleteMission);
  useEffect(() => {
    if (pending?.actionCode !== VIDEO_CALL) return undefined;
    const { userId } = store.getState().account.userInfo;
    let isDone = false;
    return navigation.addListener('beforeRemove', () => {
      if (isDone) return;
      isDone = true;
      const isInView = navigation.isFocused();
      setTimeout(() => {
        if (store.getState().account.userInfo.userId !== userId) return;
        void store.dispatch(thunkCompleteMission({ missionId: pending.missionId }));
        if (isInView) NavigatorUtil.navigate('CommunityMyMissionScreen');
      });
    });
  }, [navigation, pending]);
}

/** The user calls a friend. */
export default function DialCallScreen({ navigation, route }: ScreenProps<'DialCallScreen'>) {
  const { callee, video } = route.params;
  const dispatch = useAppDispatch();
  // First, since what follows reads it: until the other side says what it shows, it is like the call.
  useState(() => void dispatch(WebRTCActions.setVideo(video)));
  const callStatus = useCallStatus();
  const close = useCloseScreen();
  useContestMission({ navigation });

  const end = useEffectEvent(close);
  const hasBegun = useRef(false);
  useEffect(() => {
    if (isOver(callStatus) || (hasBegun.current && !callStatus)) end();
    hasBegun.current = Boolean(callStatus);
  }, [callStatus]);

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
