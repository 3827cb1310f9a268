import { Image, Modal, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { clipboard } from '@/platform/clipboard';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { Toast } from '@/services/Toast';
import AppText from '@/shared/components/text/AppText';
import { isPreview } from '@/store/chat/conversations';
import type { ChatMessage } from '@/store/chat/records';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  chat: ChatMessage | null;
  onReply: (chat: ChatMessage) => void;
  onClose: () => void;
}

async function copy({ content = '' }: ChatMessage) {
  if (await clipboard.setText(content)) Toast.show('Đã sao chép');
}

/** What a held message offers, all within one thumb's arc. */
export default function MessageActions({ chat, onReply, onClose }: Props) {
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  if (!chat) return null;
  const closing = (act: () => void) => () => {
    act();
    setTimeout(onClose);
  };
  const actions = [
    { label: t('Copy'), icon: icons.icCopy, onPress: () => void copy(chat) },
    // The others need the message itself and its own id, which come with the server's word.
    ...(chat.chatId === undefined || isPreview(chat.chatId)
      ? []
      : [
          { label: t('Reply'), icon: icons.icReply, onPress: closing(() => onReply(chat)) },
          {
            label: t('Forward'),
            icon: icons.icShareFile,
            onPress: closing(() => NavigatorUtil.gotoDoveForwardScreen({ chat })),
          },
        ]),
  ];
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="slide"
      aria-label="Tin nhắn"
      visible
      onRequestClose={onClose}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Đóng"
        style={styles.around}
        onPress={onClose}
      />
      <View style={[styles.sheet, { paddingBottom: bottom + 20 }]}>
        <View style={styles.handle} />
        <View style={styles.row}>
          {actions.map(({ label, icon, onPress }) => (
            <TouchableOpacity
              key={label}
              accessibilityRole="button"
              accessibilityLabel={label}
              style={styles.action}
              onPress={onPress}
            >
              <View style={[plate(colors), styles.plate]}>
                <Image source={icon} style={styles.icon} />
              </View>
              <AppText>{label}</AppText>
            </TouchableOpacity>
          ))}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  around: { flex: 1, backgroundColor: 'rgba(16,18,60,0.38)' },
  sheet: {
    backgroundColor: '#FFFFFF',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    marginTop: -20,
    paddingTop: 10,
    paddingHorizontal: 20,
  },
  handle: { width: 40, height: 4, borderRadius: 2, backgroundColor: '#B7CDE6', alignSelf: 'center' },
  row: { flexDirection: 'row', justifyContent: 'space-around', paddingTop: 18 },
  action: { alignItems: 'center', gap: 10, minWidth: 90 },
  plate: { width: 64, height: 60, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 36, height: 36 },
});
