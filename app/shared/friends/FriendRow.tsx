import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import PersonRow from '@/shared/components/chat/PersonRow';
import AppText from '@/shared/components/text/AppText';
import type { FriendRecord } from '@/store/chat/records';
import { isSentRequest } from '@/store/chat/relations';
import { useAppTheme } from '@/theme/useAppTheme';
import { isValidNumber } from '@/utils/isValidNumber';
import { personName } from '@/utils/personName';

/** The words of a green state on white. */
export const THERE = '#14703A';
const AWAY = '#9FB2CC';
const WORDS = ['Offline', 'Online'];

export type Person = Partial<FriendRecord>;

export const titleOf = ({ basicProfile, name, phone }: Person) => initialOf({ basicProfile, name }) ?? phone;
export const initialOf = ({ basicProfile, name }: Person) =>
  personName(basicProfile?.nickname, basicProfile?.fullname, name);

interface PresenceProps {
  friend: Person;
  /** Only who is there has a dot, also when they haven't accepted yet. */
  dotIfOnline?: boolean;
}

/** Whether somebody is there, or still has to accept. */
export function Presence({ friend, dotIfOnline = false }: PresenceProps) {
  const { colors } = useAppTheme();
  const status = friend.velkorProfile?.status;
  const isOnline = Number(status) === 1;
  const isAsked = isSentRequest(friend);
  const hasDot = dotIfOnline ? isOnline : isValidNumber(status) && !isAsked;
  const words = isAsked ? t('waiting_accept_invite_friend') : isValidNumber(status) && WORDS[Number(status)];
  return (
    <View style={styles.presence}>
      {hasDot && <View style={[styles.dot, { backgroundColor: isOnline ? colors.success : AWAY }]} />}
      <AppText
        kind="secondary18"
        numberOfLines={1}
        style={[
          styles.state,
          { color: isOnline && (dotIfOnline || !isAsked) ? THERE : colors.secondaryText },
        ]}
      >
        {words || ''}
      </AppText>
    </View>
  );
}

interface Props extends PresenceProps {
  checked?: boolean;
  end?: ReactNode;
  onPress?: () => void;
}

/** One of the user's friends, or who is to become one. */
export default function FriendRow({ friend, dotIfOnline, ...more }: Props) {
  return (
    <PersonRow
      {...more}
      avatar={friend.basicProfile?.avatar}
      initialOf={initialOf(friend)}
      title={titleOf(friend)}
    >
      <Presence friend={friend} dotIfOnline={dotIfOnline} />
    </PersonRow>
  );
}

const styles = StyleSheet.create({
  presence: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  state: { flexShrink: 1 },
});
