import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import AttendeeStack from '@/shared/clan/AttendeeStack';
import { eventDay } from '@/shared/clan/eventDate';
import { openEvent } from '@/shared/clan/openEvent';
import Portrait from '@/shared/components/chat/Portrait';
import NightCard from '@/shared/components/layout/NightCard';
import DovePager from '@/shared/components/lists/DovePager';
import DoveBarIndicator from '@/shared/components/progress/DoveBarIndicator';
import AppText from '@/shared/components/text/AppText';
import { completeClanEvent } from '@/store/dove/socialOperations';
import type { ClanEvent } from '@/store/dove/socialRecords';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { personName } from '@/utils/personName';

const W = Const.fullScreenWidth;
/** A card's share of the track below; less once many events have come together. */
const SLOT = 24;
const slotOf = (count: number) => Math.min(SLOT, (W - 40) / count);
const LIT = ['#C2278A', '#9A35C8', '#5A3FD8'] as const;

function EventCard({ event }: { event: ClanEvent }) {
  const { hostDetail: host, name, startTime, attendeesDetail } = event;
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.page} onPress={() => openEvent(event)}>
      <NightCard tilted colors={LIT} edge="#2A1268" style={styles.card}>
        {/* Who hosts comes later than the rest: until then the event's own letter stands there. */}
        <Portrait uri={host?.avatar} name={personName(host?.nickname, host?.fullname, name)} size={44} />
        <View style={styles.words}>
          <AppText kind="titleS16" color="#FFFFFF" numberOfLines={1}>
            {name}
          </AppText>
          <AppText color="#FFFFFF" numberOfLines={1}>
            {eventDay(startTime)}
          </AppText>
        </View>
        <AttendeeStack guests={attendeesDetail} />
      </NightCard>
    </TouchableOpacity>
  );
}

/** What the clan plans and has done together, one card at a time. */
export default function EventCarousel() {
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const events = useAppSelector(({ dove }) => dove.clanEvents);
  const [index, setIndex] = useState(0);
  const inSight = events?.[index];
  // The lists leave out who hosts.
  useEffect(() => {
    if (inSight) void dispatch(completeClanEvent(inSight));
  }, [inSight, dispatch]);
  if (!events?.length) return null;
  const slot = slotOf(events?.length);
  return (
    <View style={styles.carousel}>
      <DovePager
        width={W}
        length={events?.length}
        page={(at) => <EventCard event={events?.[at]} />}
        onIndex={setIndex}
      />
      <View style={[styles.track, { width: slot * events?.length }]}>
        <DoveBarIndicator index={index} length={events?.length} width={slot}>
          <LinearGradient
            colors={[colors.progressBarGradient[0], colors.progressBarGradient[1]]}
            style={styles.mark}
          />
        </DoveBarIndicator>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { marginTop: 18 },
  page: { paddingHorizontal: 20 },
  card: { height: 66, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  track: {
    height: 4,
    alignSelf: 'center',
    marginTop: 10,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  mark: { height: 4, borderRadius: 2 },
});
