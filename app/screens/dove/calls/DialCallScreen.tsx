import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { isOver } from '@/services/calls/CallStatus';
import { CallStatus } from '@/services/calls/WebRTCWSUtil';
import { tellRefused } from '@/services/pickPhoto';
import { useCallStatus, useLocalStream, useVideo } from '@/store/calls/selectors';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { thunkCompleteMission } from '@/store/community/operations';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { formatToMMss } from '@/utils/formatToMMss';
import CallStage from './parts/CallStage';
import { useCallControls } from './parts/useCallControls';
import { useCloseScreen } from './parts/useCloseScreen';
import { useTalkTime } from './parts/useTalkTime';
import WebRTCWSView from './parts/WebRTCWSView';

const VIDEO_CALL = 'VIDEO_CALL';

/** The contest's mission counts once the user has called, however the call went: its screen comes after this one. */
function useContestMission({ navigation }: Pick<ScreenProps<'DialCallScreen'>, 'navigation'>) {
  const [pending] = useState(() => store.getState().community.pendingCompleteMission);
  useEffect(() => {
    if (pending?.actionCode !== VIDEO_CALL) return undefined;
    const { userId } = store.getState().account.userInfo;
    let isDone = false;
    return navigation.addListener('beforeRemove', () => {
      if (isDone) return;
      isDone = true;
      setTimeout(() => {
        if (store.getState().account.userInfo.userId !== userId) return;
        void store.dispatch(thunkCompleteMission({ missionId: pending.missionId }));
        NavigatorUtil.navigate('CommunityMyMissionScreen');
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
  const { top } = useSafeAreaInsets();
  const callStatus = useCallStatus();
  const remoteVideo = useVideo();
  const local = useLocalStream();
  const controls = useCallControls(video);
  const { cameraOn } = controls;
  const [isRefused, setRefused] = useState(false);
  const close = useCloseScreen();
  useContestMission({ navigation });

  const end = useEffectEvent(close);
  const hasBegun = useRef(false);
  useEffect(() => {
    if (isOver(callStatus) || (hasBegun.current && !callStatus)) end();
    hasBegun.current = Boolean(callStatus);
  }, [callStatus]);

  const isTalking = callStatus === CallStatus.CALL_IN_CALL;
  const seconds = useTalkTime(isTalking);
  const state = () => {
    if (isRefused) return 'Chưa mở được micro hoặc máy ảnh';
    if (isTalking) return formatToMMss(seconds);
    return callStatus === CallStatus.CALL_RING ? 'Đang đổ chuông' : 'Đang kết nối';
  };

  return (
    <CallStage
      person={callee}
      state={state()}
      isTalking={isTalking}
      hasPicture={(cameraOn && Boolean(local)) || (isTalking && remoteVideo)}
      hidesPerson={isTalking && (cameraOn || remoteVideo)}
      controls={controls}
      onEnd={close}
    >
      <WebRTCWSView
        callee={callee}
        video={cameraOn}
        paddingRight={30}
        paddingTop={top + 30}
        onRefused={() => {
          setRefused(true);
          tellRefused('micro và máy ảnh');
        }}
      />
    </CallStage>
  );
}
