import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ComponentType } from 'react';
import { Animated, Image, Pressable, StyleSheet, View } from 'react-native';
import { appBridge } from '@/services/appBridge';
import { BUBBLE, cornersOf, stampOf } from '@/shared/components/chat/bubble';
import MessageContent from '@/shared/components/chat/MessageContent';
import { LinkPreview } from '@/shared/components/chat/MessageText';
import { useSwipeToReply } from '@/shared/components/chat/useSwipeToReply';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import { ASSISTANT, metadataOf } from '@/store/chat/conversations';
import { useAppSelector } from '@/store/hooks';
import type { PakoAIMessage } from '@/store/pakoAI/PakoAISlice';
import { tellAgain } from '@/store/pakoAI/talk';
import { Colors } from '@/theme/Colors';
import { face } from '@/theme/Font';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import { urlify } from '@/utils/urlify';
import BlockText, { type Send } from './BlockText';
import { contentOf, isMarkdown, isSameSender, kindOf } from './messageKind';

interface Props {
  item: PakoAIMessage;
  /** Place of the item in its section. */
  index: number;
  /** The day's messages, newest first. */
  section: { data: PakoAIMessage[] };
  /** What kind of content it is, as its sender says. */
  type?: string;
  /** Sends what a button of an answer holds. */
  onSend?: Send;
  /** No sideways drag. */
  disabled?: boolean;
  onSwipe?: (message: PakoAIMessage) => void;
  /** A long press on a picture. */
  showActions?: (message: PakoAIMessage) => void;
  /** Drawn inside the bubble, under the sender's name. */
  CustomMessage?: ComponentType;
}

/** One message between the user, the assistant and the people who help him. */
export default function DovePakoAIChatRow({ index, section, ...props }: Props) {
  return (
    <Row
      {...props}
      joinsUp={isSameSender(section.data[index + 1], props.item)}
      joinsDown={isSameSender(section.data[index - 1], props.item)}
    />
  );
}

const Row = memo(function Row(
  props: Omit<Props, 'index' | 'section'> & { joinsUp: boolean; joinsDown: boolean },
) {
  const { item, type, joinsUp, joinsDown, onSend, disabled, showActions, CustomMessage } = props;
  const { colors, icons } = useAppTheme();
  const me = useUserId();
  const botName = useAppSelector(({ pakoAI }) => pakoAI.chatbot?.chatbotName);
  const own = Boolean(item.customerId);
  const { shown, words } = contentOf(item, type);
  const isPicture = shown?.type === 'image';
  const kind = kindOf(item, type);
  const link =
    (type === 'text' || type === 'all') && !item.metadata && !isMarkdown(words)
      ? urlify(words)?.at(-1)
      : undefined;
  const { offset, handlers } = useSwipeToReply(own, () => props.onSwipe?.(item));
  const corners = cornersOf(own, joinsUp, joinsDown);
  const ownFill = [colors.primary, colors.primaryShadow] as const;
  const [live, fill] = own ? [BUBBLE.ownAI, ownFill] : [BUBBLE.AI];
  const ground = item.threadId === ASSISTANT ? live : fill;
  const sender = item.accountId
    ? {
        name: ['Nhân viên hỗ trợ', item.account?.name].filter(Boolean).join(': '),
        color: Colors.defaultSuccessColor,
        face: icons.icDovePakoCskh,
      }
    : { name: botName, color: colors.primary, face: icons.icDovePako };

  const openPicture = () =>
    appBridge.NavigatorUtil?.gotoFullscreenImageViewer({
      url: shown?.content ?? '',
      type: metadataOf(shown ?? {}).type,
    });

  const inside = (
    <>
      {ground && <LinearGradient colors={ground} style={[StyleSheet.absoluteFill, corners]} />}
      {!own && !joinsUp && (
        <AppText numberOfLines={1} style={[styles.sender, { color: sender.color }]}>
          {sender.name}
        </AppText>
      )}
      {CustomMessage && <CustomMessage />}
      {shown && (
        <View style={isPicture && styles.picture}>
          <MessageContent chat={shown} own={sameId(item.userId, me)} corners={corners} />
        </View>
      )}
      {words !== '' && (
        <View style={shown && styles.below}>
          <BlockText content={words} color={own ? colors.background : colors.primaryText} onSend={onSend} />
        </View>
      )}
      {link && <LinkPreview url={link} />}
      {item.isCut && (
        <AppText kind="secondary" style={styles.cut}>
          Câu trả lời bị ngắt giữa chừng
        </AppText>
      )}
      {item.sendStatus === 'not_sent' && (
        <AppText accessibilityRole="button" style={styles.again} onPress={() => tellAgain(item)}>
          Gửi lại
        </AppText>
      )}
      {!joinsDown && (
        <AppText
          kind="secondary"
          style={[styles.time, { color: own ? colors.background : colors.secondaryText }]}
        >
          {stampOf(item.datetime, own ? (item.sendStatus ?? 'sent') : '')}
        </AppText>
      )}
    </>
  );
  const look = [
    styles.bubble,
    corners,
    isPicture && styles.framed,
    {
      backgroundColor: own ? colors.primary : colors.neutral_background,
      ...hardEdge(own ? '#8E1166' : BUBBLE.edge, 2),
    },
  ];

  return (
    <View
      style={[
        styles.row,
        own && styles.own,
        { paddingTop: joinsUp ? 1 : 12, paddingBottom: joinsDown ? 1 : 12 },
      ]}
    >
      {!own && <Image source={sender.face} style={[styles.face, joinsUp && styles.unseen]} />}
      <Animated.View
        style={[styles.moving, { transform: [{ translateX: offset }] }]}
        {...(!disabled && kind !== 'call' && handlers)}
      >
        {kind === 'image' ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={[`${own ? 'Bạn' : sender.name}: Ảnh`, words, stampOf(item.datetime, '')]
              .filter(Boolean)
              .join(', ')}
            accessibilityHint="Xem ảnh"
            style={look}
            onPress={openPicture}
            onLongPress={() => showActions?.(item)}
          >
            {inside}
          </Pressable>
        ) : (
          <View style={look}>{inside}</View>
        )}
      </Animated.View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 20 },
  own: { justifyContent: 'flex-end', paddingLeft: 60 },
  face: { width: 48, height: 48, borderRadius: 24 },
  unseen: { opacity: 0 },
  moving: { flexShrink: 1, maxWidth: 340 },
  bubble: { paddingHorizontal: 14, paddingVertical: 10, minWidth: 80 },
  // A picture fills its bubble; words stand clear of the edge.
  framed: { width: 208, paddingHorizontal: 10, paddingTop: 4 },
  picture: { marginHorizontal: -6 },
  below: { paddingTop: 4 },
  sender: { fontSize: 12, lineHeight: 18, ...face('semiBold') },
  cut: { marginTop: 4, fontStyle: 'italic' },
  again: {
    marginTop: 4,
    color: '#FFFFFF',
    ...face('semiBold'),
    textDecorationLine: 'underline',
    textAlign: 'right',
  },
  time: { marginTop: 4, fontSize: 10, lineHeight: 14, textAlign: 'right' },
});
