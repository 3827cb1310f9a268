import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { MediaView } from '@/platform/rtc';
import type { IceConfig, Media, Peer } from '@/platform/rtc/types';
import { useEffectEvent } from '@/platform/useEffectEvent';
import WebRTCWSUtil, { CallStatus } from '@/services/calls/WebRTCWSUtil';
import { useConfig } from '@/store/app/selectors';
import { useCallStatus, useLocalStream, useRemoteStream, useVideo } from '@/store/calls/selectors';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import type { ChatProfile, Id } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /** Whom a caller calls. */
  callee?: ChatProfile;
  /** Which call a callee has answered. */
  callId?: Id;
  channel?: string;
  type?: 'caller' | 'callee';
  /** This phone shows its picture. */
  video: boolean;
  /** Where the own small picture sits. */
  paddingRight: number;
  paddingTop: number;
  /** Camera or microphone can't be had: there will be no call. */
  onRefused: () => void;
}

/** The call itself: it begins when this is shown and ends when this goes. */
export default function WebRTCWSView(props: Props) {
  const { callee, callId, channel = 'channels', type = 'caller', video } = props;
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const { rtcCallConfig } = useConfig();
  const callStatus = useCallStatus();
  const remoteVideo = useVideo();
  const remote = useRemoteStream() as Media | null;
  const local = useLocalStream() as Media | null;
  const holder = useRef<Peer | null>(null);

  // The user may turn the camera on or off while it opens.
  const kind = useEffectEvent(() => (video ? 'video' : 'audio'));
  const begin = useEffectEvent(async () => {
    const ways = rtcCallConfig as IceConfig;
    const isReady = await WebRTCWSUtil.startWebcam(holder, ways, type, video, callee?.id);
    if (isReady === null) return props.onRefused();
    if (!isReady) return;
    if (type === 'caller') WebRTCWSUtil.startCall(holder, callee?.id ?? '', kind());
    else await WebRTCWSUtil.joinCall(holder, channel, callId ?? '', kind());
  });

  useEffect(() => {
    dispatch(WebRTCActions.setChannel(channel));
    if (type === 'caller') void begin();
  }, [channel, type, dispatch]);
  const mayJoin = type === 'callee' && callStatus === CallStatus.CALL_RING;
  useEffect(() => {
    if (mayJoin) void begin();
  }, [mayJoin]);
  useEffect(() => () => WebRTCWSUtil.clean(holder), []);

  const isTalking = callStatus === CallStatus.CALL_IN_CALL;
  const showsRemote = Boolean(remote) && remoteVideo && isTalking;
  const showsPreview = showsRemote && video && local;
  return (
    <View style={styles.fill}>
      {/* It also plays what the other side says, so it stays when there is nothing to see. */}
      {remote && (
        <MediaView
          media={remote}
          cover
          mirror
          label="Hình của người kia"
          style={showsRemote ? styles.fill : styles.unseen}
        />
      )}
      {!showsRemote && video && local && (
        <MediaView media={local} cover mirror muted label="Hình của bạn" style={styles.fill} />
      )}
      {showsPreview && (
        <MediaView
          media={local}
          muted
          label="Hình của bạn"
          style={[
            styles.preview,
            { borderColor: colors.border, right: props.paddingRight, top: props.paddingTop },
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', inset: 0 },
  unseen: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  preview: {
    position: 'absolute',
    width: 100,
    height: 133,
    borderWidth: 1,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: '#10186B',
  },
});
