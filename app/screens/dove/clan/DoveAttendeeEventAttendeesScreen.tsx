import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/navigation/params';
import AttendeeStack, { guestName } from '@/shared/clan/AttendeeStack';
import Portrait from '@/shared/components/chat/Portrait';
import AppText from '@/shared/components/text/AppText';
import type { ClanEventAttendee } from '@/store/dove/socialRecords';
import { glass, LINE } from '@/theme/night';
import EventPage from './parts/EventPage';
import EventState from './parts/EventState';
import { useEvent } from './useEvent';

const GROUPS: [title: string, answers: ClanEventAttendee['status'][]][] = [
  ['Tham gia', ['GOING']],
  ['Chưa trả lời', ['NOT_VOTE', 'MAYBE']],
  ['Không tham gia', ['NOT_GOING']],
];

/** Who is invited, by what they have answered. */
export default function DoveAttendeeEventAttendeesScreen({
  route,
}: ScreenProps<'DoveMyEventAttendeesScreen' | 'DoveAttendeeEventAttendeesScreen'>) {
  const { event, status, again } = useEvent('clanEvents', route.params?.clanEventId);
  if (!event && status !== 'whole')
    return (
      <EventPage title="Danh sách lời mời">
        <EventState status={status} again={again} />
      </EventPage>
    );
  // An event that isn't there has neither host nor guests.
  const guests = event?.attendeesDetail ?? [];
  const host = guestName(event?.hostDetail);
  return (
    <EventPage quiet title="Danh sách lời mời">
      <View style={[glass, styles.summary]}>
        {event ? (
          <Portrait uri={event.hostDetail?.avatar} name={host} size={44} />
        ) : (
          <View style={styles.nobody} />
        )}
        <AppText kind="primaryS12" color="#FFFFFF" center style={styles.host}>
          {`Được tổ chức bởi ${host}`}
        </AppText>
        <View style={styles.rule} />
        <AttendeeStack guests={guests} />
        <AppText color="#FFFFFF" center>
          {`cùng ${guests.length} người tham gia`}
        </AppText>
      </View>
      {GROUPS.map(([title, answers]) => {
        const group = guests.filter(({ status }) => answers.includes(status));
        if (!group.length) return null;
        return (
          <View key={title} style={styles.group}>
            <AppText accessibilityRole="header" kind="titleS16" color="#FFFFFF">
              {`${title}  (${group.length})`}
            </AppText>
            <View style={[glass, styles.people]}>
              {group.map((guest, index) => (
                <View key={guest.userId ?? index} style={[styles.person, index > 0 && styles.next]}>
                  <Portrait uri={guest.avatar} name={guestName(guest)} size={44} />
                  <AppText kind="titleS14" color="#FFFFFF" numberOfLines={1} style={styles.name}>
                    {guestName(guest)}
                  </AppText>
                </View>
              ))}
            </View>
          </View>
        );
      })}
    </EventPage>
  );
}

const styles = StyleSheet.create({
  summary: { alignItems: 'center', gap: 8, padding: 16, marginTop: 12 },
  nobody: { width: 44, height: 44, borderRadius: 22, backgroundColor: 'rgba(255,255,255,0.2)' },
  host: { marginTop: 2 },
  rule: { alignSelf: 'stretch', height: 1, marginVertical: 12, backgroundColor: 'rgba(255,255,255,0.2)' },
  group: { marginTop: 32, gap: 12 },
  people: { paddingHorizontal: 16 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: LINE },
  name: { flex: 1, minWidth: 0 },
});
