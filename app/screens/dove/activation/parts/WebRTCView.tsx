import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { MediaView } from '@/platform/rtc';
import type { IceConfig, Media, Peer } from '@/platform/rtc/types';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { WebRTCUtil } from '@/services/calls/WebRTCUtil';
import { useConfig } from '@/store/app/selectors';
import { useLocalStream, useRemoteStream } from '@/store/calls/selectors';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /** Where the rooms of these calls stand. */
  channel?: string;
  /** Where the own small picture sits. */
  paddingRight?: number;
  paddingTop?: number;
  /** Camera or microphone can't be had: there will be no call. */
  onRefused: () => void;
}

/** The call with an agent: it begins when this is shown and ends when this goes. */
export default function WebRTCView({
  channel = 'channels',
  paddingRight = 0,
  paddingTop = 0,
  onRefused,
}: Props) {
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const { rtcActiveConfig } = useConfig();
  const remote = useRemoteStream() as Media | null;
  const local = useLocalStream() as Media | null;
  const holder = useRef<Peer | null>(null);

  const begin = useEffectEvent(async () => {
    dispatch(WebRTCActions.setChannel(channel));
    const isReady = await WebRTCUtil.startWebcam(holder, rtcActiveConfig as IceConfig);
    if (isReady === null) onRefused();
    if (isReady) await WebRTCUtil.startCall(holder, channel, 'video');
  });
  useEffect(() => {
    begin().catch((error) => console.warn('[call]', error));
    return () => void WebRTCUtil.clean(holder);
  }, []);

  const showsRemote = Boolean(remote?.getTracks().length);
  const main = showsRemote ? remote : local;
  return (
    <View style={styles.card}>
      {main && (
        <MediaView
          media={main}
          cover
          mirror
          muted={!showsRemote}
          label={showsRemote ? 'Tổng đài viên' : 'Hình của bạn'}
          style={styles.fill}
        />
      )}
      {showsRemote && local && (
        <MediaView
          media={local}
          muted
          label="Hình của bạn"
          style={[styles.preview, { borderColor: colors.border, right: paddingRight, top: paddingTop }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 12, overflow: 'hidden', backgroundColor: '#10186B' },
  fill: { position: 'absolute', inset: 0 },
  preview: {
    position: 'absolute',
    width: 100,
    height: 133,
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#10186B',
  },
});
