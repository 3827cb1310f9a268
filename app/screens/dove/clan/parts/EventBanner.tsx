import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import AttendeeStack, { guestName } from '@/shared/clan/AttendeeStack';
import { eventDate } from '@/shared/clan/eventDate';
import Portrait from '@/shared/components/chat/Portrait';
import AppText from '@/shared/components/text/AppText';
import type { ClanEvent } from '@/store/dove/socialRecords';

const WIDTH = Const.fullScreenWidth - 40;

interface Props {
  event: ClanEvent;
  /** The season's picture. Its lower half is quiet: name, day and host stand there. */
  picture?: string;
  /** Shows who answered what. */
  onPress: () => void;
}

/** What is planned, when, and with whom. */
export default function EventBanner({ event, picture, onPress }: Props) {
  const { name, startTime, hostDetail, attendeesDetail } = event;
  const host = guestName(hostDetail);
  return (
    <View style={styles.banner}>
      <CachedImage source={picture} contentFit="contain" style={styles.picture} />
      <AppText
        accessibilityRole="header"
        kind="titleS20"
        color="#FFFFFF"
        center
        numberOfLines={1}
        style={styles.title}
      >
        {name}
      </AppText>
      <AppText color="#FFFFFF" center numberOfLines={1}>
        {eventDate(startTime)}
      </AppText>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`Danh sách lời mời của ${host}`}
        style={styles.people}
        onPress={onPress}
      >
        <Portrait uri={hostDetail?.avatar} name={host} size={40} />
        <AppText kind="titleS14" color="#FFFFFF" numberOfLines={1} style={styles.host}>
          {host}
        </AppText>
        <AttendeeStack guests={attendeesDetail} />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    width: WIDTH,
    height: (WIDTH * 227) / 335,
    paddingTop: (WIDTH * 127) / 335,
    paddingHorizontal: 12,
    paddingBottom: 8,
  },
  picture: { position: 'absolute', top: 0, left: 0, width: WIDTH, height: (WIDTH * 227) / 335 },
  people: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { lineHeight: 24 },
  host: { flex: 1, minWidth: 0 },
});
