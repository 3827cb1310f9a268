import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { AgentStatus } from '@/services/calls/WebRTCUtil';
import { tellRefused } from '@/services/pickPhoto';
import HangUp from '@/shared/components/buttons/HangUp';
import DayPage from '@/shared/components/layout/DayPage';
import CallRingingAnimation from '@/shared/components/loading/CallRingingAnimation';
import AppText from '@/shared/components/text/AppText';
import Spoken from '@/shared/components/text/Spoken';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { useAgentCall } from './parts/useAgentCall';
import LackPage from './parts/LackPage';
import { useRun } from './parts/useRun';
import WebRTCView from './parts/WebRTCView';

const WORDS: Record<string, string | undefined> = {
  [AgentStatus.CONNECTING]: 'Cuộc gọi video đang diễn ra',
  [AgentStatus.FINISHED]: 'Cuộc gọi đã kết thúc',
};
/** The drawing's height to its width. */
const TALL = 1.35;
const RINGING = ['#F664CD', '#E31D93', '#B61A78'] as const;

/** Covers the card until an agent answers. */
function Ringing() {
  const { images } = useAppTheme();
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const { width, height } = room;
  const size = height / width > TALL ? { width, height: width * TALL } : { width: height / TALL, height };
  return (
    <LinearGradient colors={RINGING} style={styles.cover}>
      <Image source={images.imgCallBeams} style={styles.beams} />
      <AppText kind="titleS20" color="#FFFFFF" style={styles.ring}>
        Ring ringgg...
      </AppText>
      <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
        {width > 0 && height > 0 && <CallRingingAnimation {...size} />}
      </View>
    </LinearGradient>
  );
}

/** An agent sees the SIM's owner and says whether it is them. */
export default function DoveVideoCallScreen() {
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const later = useLaterMove();
  const { phone, order, identity, lack } = useRun();
  const [isRefused, setRefused] = useState(false);

  const hasSim = Boolean(phone && order?.orderCode);
  const hasIdentity = Boolean(identity.cmt && identity.ekyc);
  const mayCall = hasSim && hasIdentity;
  const { callStatus, isWaiting, hangUp } = useAgentCall({ phone, orderCode: order?.orderCode, mayCall });

  // Who has to show card and face again leaves the call for it.
  useEffect(() => {
    if (hasSim && !hasIdentity) later(() => NavigatorUtil.gotoDoveActivateEKYC());
  }, [hasSim, hasIdentity, later]);

  if (lack) return <LackPage title="Xác thực Video Call" lack={lack} />;

  return (
    <DayPage title="Xác thực Video Call">
      <AppText kind="titleS20" color="primary" center style={styles.phone}>
        {formatPhoneNumber(phone)}
      </AppText>
      <View style={styles.card}>
        {mayCall && (
          <WebRTCView
            channel="rooms"
            paddingRight={12}
            paddingTop={12}
            onRefused={() => {
              setRefused(true);
              tellRefused('micro và máy ảnh');
            }}
          />
        )}
        {isWaiting && <Ringing />}
      </View>
      <Spoken calm center numberOfLines={1} style={styles.state}>
        {isRefused
          ? 'Chưa mở được micro hoặc camera'
          : (WORDS[callStatus ?? ''] ?? 'Đang kết nối đến tổng đài viên Velkor...')}
      </Spoken>
      <View style={[styles.foot, { marginBottom: bottom, backgroundColor: colors.background }]}>
        <HangUp onPress={hangUp} />
      </View>
    </DayPage>
  );
}

const styles = StyleSheet.create({
  phone: { marginTop: 20, marginBottom: 16 },
  card: {
    flex: 1,
    marginHorizontal: 20,
    borderRadius: 12,
    backgroundColor: '#E1E8FF',
    boxShadow: '0 6px 18px rgba(36,72,170,0.18)',
  },
  cover: { position: 'absolute', inset: 0, borderRadius: 12, overflow: 'hidden', alignItems: 'center' },
  beams: { position: 'absolute', top: '50%', marginTop: -330, width: 660, height: 660 },
  ring: { marginVertical: 20 },
  room: { alignSelf: 'stretch', flex: 1, marginBottom: 12, alignItems: 'center', justifyContent: 'center' },
  state: { marginTop: 14, marginHorizontal: 20 },
  foot: { height: 90, alignItems: 'center', justifyContent: 'center' },
});
