import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { messageLooks } from '@/shared/components/chat/MessageContent';
import { folded, MARKED } from '@/shared/components/chat/MessageText';
import { nameOf } from '@/shared/components/chat/Quote';
import TextHighlighter from '@/shared/components/chat/TextHighlighter';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import { kindOf, partnerWith, type Partner } from '@/store/chat/conversations';
import { messageWords } from '@/store/chat/messageWords';
import type { ChatMessage } from '@/store/chat/records';
import { useAppTheme } from '@/theme/useAppTheme';
import { personName } from '@/utils/personName';
import { sameId } from '@/utils/sameId';

interface Props {
  chat: ChatMessage;
  partners: Partner[];
  searchText: string;
  onClose: () => void;
}

/** The message that the next words will answer. */
export default function ReplyBar({ chat, partners, searchText, onClose }: Props) {
  const { colors, icons } = useAppTheme();
  const me = useUserId();
  const kind = kindOf(chat);
  const { Inside, isPicture } = messageLooks[kind];
  const { fullname, phone } = chat.basicProfile ?? {};
  const name =
    personName(partnerWith(partners, chat.userId)?.nickname, fullname, phone) ?? nameOf(partners, chat);
  return (
    <View style={styles.bar}>
      <View style={[styles.line, { backgroundColor: colors.primary }]} />
      <View style={styles.words}>
        <AppText kind="secondaryService" numberOfLines={1} style={{ color: colors.primaryShadow }}>
          {sameId(chat.userId, me) ? t('SelfReply') : t('ReplyOther', { name })}
        </AppText>
        {kind === 'sticker' ? (
          <Inside chat={chat} size={20} />
        ) : (
          <AppText numberOfLines={1}>
            <TextHighlighter
              textToHighlight={messageWords[kind].answered(chat)}
              searchWords={[searchText]}
              sanitize={folded}
              highlightStyle={{ backgroundColor: MARKED }}
            />
          </AppText>
        )}
      </View>
      {isPicture && kind !== 'sticker' && (
        <Inside chat={chat} size={50} height={30} corners={{ borderRadius: 8 }} />
      )}
      <PictureButton
        label="Bỏ trả lời"
        icon={icons.icClose}
        iconStyle={styles.cross}
        disc={28}
        hitSlop={10}
        style={styles.close}
        onPress={onClose}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 12 },
  line: { width: 4, height: 42, borderRadius: 2 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  close: { backgroundColor: '#E1F8FF' },
  cross: { width: 18, height: 18 },
});
