import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import type { NicknameChatMessage } from './script';

interface Props {
  message: NicknameChatMessage;
  /** Whether the one before and the one after were said by the same. */
  follows: boolean;
  goesOn: boolean;
  onPress?: () => void;
  /** The answer, inside the user's own bubble. */
  children?: ReactNode;
}

/** One line of the chat with the season's bot. */
export default function ChatRow({ message: { message, sender }, follows, goesOn, onPress, children }: Props) {
  const { colors, icons } = useAppTheme();
  const mine = sender === 'user';
  const edges = mine
    ? { borderTopRightRadius: follows ? 0 : 12, borderBottomRightRadius: goesOn ? 0 : 12 }
    : { borderTopLeftRadius: follows ? 0 : 12, borderBottomLeftRadius: goesOn ? 0 : 12 };
  return (
    <View style={[styles.row, mine && styles.mine, { marginTop: follows ? 2 : 12 }]}>
      {!mine && <Image source={icons.icDoveThuyVuong} style={[styles.face, follows && styles.unseen]} />}
      <Pressable
        disabled={!onPress}
        role={onPress ? 'button' : undefined}
        style={[
          styles.bubble,
          edges,
          { backgroundColor: mine ? colors.backgroundPrimary : colors.chatbotVelkorChatBg },
        ]}
        onPress={onPress}
      >
        <AppText style={mine && styles.right}>{message}</AppText>
        {children}
      </Pressable>
    </View>
  );
}

const FACE = 30;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginHorizontal: 20, paddingRight: FACE + 8 },
  mine: { justifyContent: 'flex-end', paddingRight: 0, paddingLeft: FACE + 8 },
  face: { width: FACE, height: FACE, marginRight: 8 },
  unseen: { opacity: 0 },
  bubble: { flexShrink: 1, borderRadius: 12, paddingVertical: 10, paddingHorizontal: 14 },
  right: { textAlign: 'right' },
});
