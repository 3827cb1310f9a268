import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { kindOf, partnerWith, type Partner } from '@/store/chat/conversations';
import { messageWords } from '@/store/chat/messageWords';
import type { ChatMessage, Id } from '@/store/chat/records';
import { personName } from '@/utils/personName';
import { sameId } from '@/utils/sameId';
import AppText from '../text/AppText';
import { FileLine, messageLooks } from './MessageContent';

/** As the group calls them, else as they call themselves. What has just been said tells no names: the group does. */
export function nameOf(partners: Partner[] | undefined, { userId, basicProfile }: ChatMessage) {
  const partner = partnerWith(partners, userId);
  const profiles = [partner?.basicProfile, partner, basicProfile];
  return (
    personName(
      partner?.nickname,
      ...profiles.flatMap((one) => [one?.nickname, one?.fullname]),
      ...profiles.map((one) => one?.phone),
    ) ?? ''
  );
}

/** Who has answered whom. */
export function captionOf(chat: ChatMessage, partners: Partner[] | undefined, me: Id | null | undefined) {
  const quoted = chat.replyFrom!;
  const isMine = sameId(chat.userId, me);
  if (sameId(chat.userId, quoted.userId))
    return isMine
      ? t('You replied to yourself')
      : t('Others replied to themselves', { name: nameOf(partners, chat) });
  if (isMine) return t('You replied to', { name: nameOf(partners, quoted) });
  if (sameId(quoted.userId, me)) return t('Other replied to you', { name: nameOf(partners, chat) });
  return t('Others replied to others', {
    name1: nameOf(partners, chat),
    name2: nameOf(partners, quoted),
  });
}

interface Props {
  chat: ChatMessage;
  partners?: Partner[];
  me: Id | null | undefined;
  own: boolean;
  onPress: () => void;
}

/** The message that another one answers: its lower part lies under the answer. */
export default function Quote({ chat, partners, me, own, onPress }: Props) {
  const quoted = chat.replyFrom!;
  const kind = kindOf(quoted);
  const { Inside, isPicture } = messageLooks[kind];
  const corner = own ? { borderBottomRightRadius: 0 } : { borderBottomLeftRadius: 0 };
  return (
    <View style={[styles.quote, own && styles.own]}>
      <AppText kind="secondary" style={styles.caption}>
        {captionOf(chat, partners, me)}
      </AppText>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={messageWords[kind].heard(quoted)}
        accessibilityHint="Xem tin nhắn gốc"
        style={[styles.box, isPicture ? styles.picture : styles.plate]}
        onPress={onPress}
      >
        {isPicture ? (
          <View style={styles.faded}>
            <Inside chat={quoted} size={100} corners={{ borderRadius: 12, ...corner }} />
          </View>
        ) : kind === 'file' ? (
          <FileLine label={t('Attachment File')} own={own} />
        ) : (
          <AppText color="secondaryText" numberOfLines={3}>
            {messageWords[kind].answered(quoted)}
          </AppText>
        )}
      </TouchableOpacity>
    </View>
  );
}

const COVERED = 24;

const styles = StyleSheet.create({
  quote: { alignItems: 'flex-start', marginBottom: -COVERED, maxWidth: '100%' },
  own: { alignItems: 'flex-end' },
  caption: { fontSize: 10, color: '#4A5578', marginBottom: 4 },
  box: { borderRadius: 12, maxWidth: '100%', paddingBottom: COVERED },
  // The plate is faded, never its words.
  plate: {
    backgroundColor: 'rgba(226,228,236,0.75)',
    paddingHorizontal: 16,
    paddingTop: 8,
    paddingBottom: 8 + COVERED,
  },
  picture: { paddingBottom: COVERED },
  faded: { opacity: 0.5 },
});
