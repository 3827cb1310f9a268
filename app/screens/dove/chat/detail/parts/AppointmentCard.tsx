import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import type { ClanEvent } from '@/store/dove/socialRecords';
import { useAppTheme } from '@/theme/useAppTheme';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';

const DAYS = ['Chủ Nhật', 'Thứ Hai', 'Thứ Ba', 'Thứ Tư', 'Thứ Năm', 'Thứ Sáu', 'Thứ Bảy'];

/** "Thứ Bảy, ngày 26 tháng 12 lúc 17:30" */
export function whenText(startTime: ClanEvent['startTime']) {
  const start = readDate(startTime);
  return start
    ? `${DAYS[start.day()]}, ngày ${start.format('DD')} tháng ${start.format('MM')} lúc ${start.format('HH:mm')}`
    : '';
}

/** A group's appointment among its messages: the one card that is no bubble. */
export default function AppointmentCard({ event }: { event: ClanEvent }) {
  const { icons, images } = useAppTheme();
  const me = useUserId();
  const { clanEventId, name, startTime, userId } = event;
  const open = () =>
    NavigatorUtil.navigate(sameId(userId, me) ? 'DoveMyEventDetailScreen' : 'DoveAttendeeEventDetailScreen', {
      clanEventId,
    });
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.touch} onPress={open}>
      <LinearGradient colors={['#5B3FE0', '#B93BD0']} start={START} end={END} style={styles.card}>
        <Image source={images.imgDoveGroupEventClock} style={styles.clock} />
        <View style={styles.words}>
          <AppText kind="titleS16" color="#FFFFFF" numberOfLines={1}>
            {`Lịch hẹn: ${name}`}
          </AppText>
          <AppText color="#FFFFFF">{whenText(startTime)}</AppText>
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
    paddingRight: 14,
    minHeight: 92,
    borderRadius: 20,
    boxShadow: '0 4px 0 #2A1C86',
  },
  clock: { width: 90, height: 90 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  arrow: { width: 22, height: 22, tintColor: '#FFFFFF' },
});
