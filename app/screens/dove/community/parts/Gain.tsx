import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import type { CommunityPointHistoryRow } from '@/store/community/records';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatTime } from '@/utils/formatTime';

interface Props {
  gain: CommunityPointHistoryRow;
  /** The mission's own; its place stays free without one. */
  badge: ReactNode;
  /** How its time is written. */
  time?: string;
  /** Below the points. */
  children?: ReactNode;
}

/** A gain: which mission has brought it, when, and how much. */
export default function Gain({ gain, badge, time, children }: Props) {
  const { colors } = useAppTheme();
  return (
    <View style={[plate(colors), styles.gain]}>
      <View style={styles.badge}>{badge}</View>
      <View style={styles.middle}>
        <AppText kind="titleS14">{gain.detail}</AppText>
        <AppText kind="secondary18" style={styles.time}>
          {formatTime(gain.createdAt, time)}
        </AppText>
      </View>
      <View style={styles.sum}>
        <AppText kind="titleS14" color="primaryShadow">{`+ ${gain.point || 0} điểm`}</AppText>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  gain: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 12 },
  badge: { width: 52, alignItems: 'center' },
  middle: { flex: 1 },
  time: { marginTop: 4 },
  sum: { alignItems: 'flex-end' },
});
