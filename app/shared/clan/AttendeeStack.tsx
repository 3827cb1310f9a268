import { StyleSheet, View } from 'react-native';
import { personName } from '@/utils/personName';
import Portrait from '../components/chat/Portrait';
import AppText from '../components/text/AppText';

export interface Guest {
  avatar?: string | number | null;
  nickname?: string | null;
  fullname?: string | null;
  username?: string | null;
}

export const guestName = (guest: Guest | null | undefined) =>
  personName(guest?.nickname, guest?.fullname, guest?.username) ?? '';

const SHOWN = 4;

/** The faces of the first friends, and how many more there are. */
export default function AttendeeStack({ guests }: { guests: Guest[] | null | undefined }) {
  if (!guests?.length) return null;
  const more = guests.length > SHOWN ? guests.length - SHOWN + 1 : 0;
  return (
    <View accessible accessibilityLabel={`${guests.length} người`} style={styles.row}>
      {guests.slice(0, SHOWN).map((guest, index) => {
        const isCounted = more > 0 && index === SHOWN - 1;
        return (
          <View key={index} style={index > 0 && styles.next}>
            {isCounted && !guest.avatar ? (
              // A letter would shine through the number.
              <View style={styles.plain} />
            ) : (
              <Portrait uri={guest.avatar} name={guestName(guest)} size={SIZE} />
            )}
            {isCounted && (
              <View style={styles.more}>
                <AppText kind="primaryS12" color="#FFFFFF">{`+${more}`}</AppText>
              </View>
            )}
          </View>
        );
      })}
    </View>
  );
}

const SIZE = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: SIZE },
  next: { marginLeft: -8 },
  plain: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 2,
    borderColor: '#FFFFFF',
    backgroundColor: '#DF3FA8',
  },
  more: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
});
