import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { eventMoment } from '@/shared/clan/eventDate';
import { openEvent } from '@/shared/clan/openEvent';
import AppText from '@/shared/components/text/AppText';
import type { ClanEvent } from '@/store/dove/socialRecords';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

/** A group's appointment among its messages: the one card that is no bubble. */
export default function AppointmentCard({ event }: { event: ClanEvent }) {
  const { icons, images } = useAppTheme();
  const { name, startTime } = event;
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.touch} onPress={() => openEvent(event)}>
      <LinearGradient colors={['#5B3FE0', '#B93BD0']} start={START} end={END} style={styles.card}>
        <Image source={images.imgDoveGroupEventClock} style={styles.clock} />
        <View style={styles.words}>
          <AppText kind="titleS16" color="#FFFFFF" even numberOfLines={2} style={styles.title}>
            {`Lịch hẹn: ${name}`}
          </AppText>
          <AppText even color="#FFFFFF">
            {eventMoment(startTime)}
          </AppText>
        </View>
        <Image source={icons.icArrowRight} style={styles.arrow} />
      </LinearGradient>
    </TouchableOpacity>
  );
}

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

const styles = StyleSheet.create({
  touch: { marginHorizontal: 20, marginVertical: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingRight: 12,
    minHeight: 92,
    borderRadius: 20,
    ...hardEdge('#2A1C86', 4),
  },
  clock: { width: 90, height: 90, marginLeft: -6, marginRight: -4 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  title: { fontSize: 15, lineHeight: 20 },
  arrow: { width: 22, height: 22, tintColor: '#FFFFFF' },
});
