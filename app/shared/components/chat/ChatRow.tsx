import { memo, useEffect, useState, type ComponentType } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { nativeDriver } from '@/platform/animation';
import { keyboard } from '@/platform/keyboard';
import { openAddress } from '@/platform/openAddress';
import { useUserId } from '@/store/account/selectors';
import { ASSISTANT, isPending, kindOf, partnerWith, type Partner } from '@/store/chat/conversations';
import { isMissed, messageWords } from '@/store/chat/messageWords';
import type { ChatMessage } from '@/store/chat/records';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import AppText from '../text/AppText';
import { addressesIn } from '../text/LinkedText';
import { actsOf } from './actsOf';
import { BUBBLE, cornersOf, groundOf, stampOf } from './bubble';
import MessageContent, { messageLooks, talkTime } from './MessageContent';
import Portrait from './Portrait';
import Quote, { nameOf } from './Quote';
import { useSwipeToReply } from './useSwipeToReply';
import { LinearGradient } from 'expo-linear-gradient';
import PictureButton from '@/shared/components/buttons/PictureButton';

/** What a row can ask of the screen around it. A control without its function does nothing. */
export interface RowActions {
  scrollToChat?: (chatId: ChatMessage['chatId']) => void;
  showActions?: (chat: ChatMessage) => void;
  onSwipe?: (chat: ChatMessage) => void;
  onSaveFile?: (url: string, chat: ChatMessage) => void;
  onShareFile?: (url: string) => void;
  onAudioCall?: () => void;
  onVideoCall?: () => void;
  /** A tap on an own message that has failed, or on a photo or film that has yet to leave. */
  onRetry?: (chat: ChatMessage) => void;
}

export interface ChatRowProps extends RowActions {
  item: ChatMessage;
  index: number;
  /** The day's messages, newest first. */
  section: { data: { userId?: ChatMessage['userId']; type?: string }[] };
  focusChatId?: ChatMessage['chatId'] | null;
  searchText?: string;
  partners?: Partner[];
  isGroup?: boolean;
  /** No tap, long press or swipe on the bubble. */
  disabled?: boolean;
  /** Drawn first inside the bubble. */
  CustomMessage?: ComponentType;
}

const isSameSender = (one: { userId?: ChatMessage['userId'] } | undefined, other: ChatMessage) =>
  sameId(one?.userId, other.userId);

type RowProps = Omit<ChatRowProps, 'index' | 'section'> & { joinsUp: boolean; joinsDown: boolean };

/** One message of a conversation. */
export default function ChatRow({ index, section, ...props }: ChatRowProps) {
  return (
    <Row
      {...props}
      joinsUp={isSameSender(section.data[index + 1], props.item)}
      joinsDown={isSameSender(section.data[index - 1], props.item)}
    />
  );
}

const SHOWN_BEHIND = { inputRange: [-24, 0, 24], outputRange: [1, 0, 1], extrapolate: 'clamp' as const };

const statusKey = { sending: 'sending', sent: 'sent', failed: 'not_sent' } as const;

/** An own message lies flat while it is being sent and rises onto its edge when it has arrived. */
function useRise(flat: boolean) {
  const [lift] = useState(() => new Animated.Value(flat ? 2 : 0));
  useEffect(() => {
    Animated.timing(lift, {
      toValue: flat ? 2 : 0,
      duration: 160,
      easing: Easing.out(Easing.quad),
      useNativeDriver: nativeDriver,
    }).start();
  }, [lift, flat]);
  return lift;
}

/** Beside the first of somebody's messages. The assistant without a picture has none. */
function Face({ item, partners }: Pick<ChatRowProps, 'item' | 'partners'>) {
  const sender = partnerWith(partners, item.userId);
  const avatar = item.basicProfile?.avatar || sender?.avatar || sender?.basicProfile?.avatar;
  const name = item.threadId === ASSISTANT ? undefined : nameOf(partners, item);
  if (name === undefined && !avatar) return null;
  return <Portrait uri={avatar} name={name} style={item.replyFrom && styles.low} />;
}

/** What is said, when, and whether it has arrived: the part that is touched and read aloud. */
function Bubble({ own, ...props }: RowProps & { own: boolean }) {
  const { item, joinsUp, joinsDown, searchText, partners, disabled, CustomMessage } = props;
  const { colors } = useAppTheme();
  const kind = kindOf(item);
  const look = messageLooks[kind];
  const words = messageWords[kind];
  const can = actsOf(item);
  const press = can.decide ? props.onRetry : look.press;
  const presses = !disabled && Boolean(press);
  const corners = cornersOf(own, joinsUp, joinsDown);
  const isAssistant = item.threadId === ASSISTANT;
  const who = own ? 'Bạn' : isAssistant ? 'Pako' : nameOf(partners, item);
  const status = own ? statusKey[item.sendStatus ?? 'sent'] : '';
  const links = kind === 'text' ? addressesIn(item.content ?? '') : [];

  return (
    <Pressable
      // Browsers hear a name only where there is a role.
      role={presses ? 'button' : 'group'}
      accessibilityLabel={[
        [who, words.heard(item)].filter(Boolean).join(': '),
        kind === 'call' && !isMissed(item) && talkTime(item),
        stampOf(item.time, ''),
        status && t(status),
      ]
        .filter(Boolean)
        .join(', ')}
      accessibilityHint={presses && !can.decide ? words.press : undefined}
      // A phone's reader takes the bubble as one thing, and none of the links within.
      accessibilityActions={links.map((address) => ({ name: address, label: `Mở ${address}` }))}
      onAccessibilityAction={({ nativeEvent }) => openAddress(nativeEvent.actionName)}
      delayLongPress={350}
      // A disabled part would be read as such. Here it's as good as the ground around it.
      onPress={() => (disabled ? keyboard.dismiss() : press?.(item, props))}
      onLongPress={() => !disabled && can.hold && props.showActions?.(item)}
      style={[
        styles.bubble,
        corners,
        disabled && { cursor: 'auto' as 'pointer' },
        kind !== 'sticker' && groundOf(colors, own, isPending(item)),
        look.isPicture ? styles.filled : styles.padded,
        sameId(item.chatId, props.focusChatId) && { borderWidth: 2, borderColor: colors.secondary2 },
      ]}
    >
      {isAssistant && (
        <LinearGradient colors={own ? BUBBLE.ownAI : BUBBLE.AI} style={[StyleSheet.absoluteFill, corners]} />
      )}
      {CustomMessage && <CustomMessage />}
      <MessageContent isNamed chat={item} own={own} searchText={searchText} corners={corners} />
      {(!joinsDown || can.decide) && (
        <AppText
          aria-hidden
          kind="secondary"
          style={[
            styles.stamp,
            own && styles.stampOwn,
            look.isPicture && styles.pill,
            item.sendStatus === 'failed' && { color: colors.error01 },
          ]}
        >
          {stampOf(item.time, status)}
        </AppText>
      )}
    </Pressable>
  );
}

const Row = memo(function Row(props: RowProps) {
  const { item, joinsUp, joinsDown, partners } = props;
  const { icons } = useAppTheme();
  const me = useUserId();
  // A visitor who asks the assistant has no id yet.
  const own = item.threadId === ASSISTANT ? item.userId !== ASSISTANT : sameId(item.userId, me);
  const can = actsOf(item);
  const { offset, handlers } = useSwipeToReply(own, () => props.onSwipe?.(item));
  const lift = useRise(isPending(item));
  // A sticker has no ground that would hide it at rest.
  const [behind] = useState(() => offset.interpolate(SHOWN_BEHIND));

  return (
    <View style={{ paddingTop: joinsUp && !item.replyFrom ? 1 : 12, paddingBottom: joinsDown ? 1 : 12 }}>
      {item.forwardFrom && (
        <AppText kind="secondary" style={[styles.forwarded, own ? styles.right : styles.indent]}>
          {t('Forward')}
        </AppText>
      )}
      {props.isGroup && !own && !joinsUp && !item.replyFrom && (
        <AppText aria-hidden numberOfLines={1} style={[styles.name, styles.indent]}>
          {nameOf(partners, item)}
        </AppText>
      )}
      <View style={[styles.row, own && styles.rowOwn]}>
        {!own && <View style={styles.face}>{!joinsUp && <Face item={item} partners={partners} />}</View>}
        <View style={[styles.column, own && styles.columnOwn, can.share && styles.beside]}>
          {item.replyFrom && (
            <Quote
              chat={item}
              partners={partners}
              me={me}
              own={own}
              onPress={() => props.scrollToChat?.(item.replyFrom?.chatId)}
            />
          )}
          <View style={styles.place}>
            <Animated.Image
              source={icons.icReply}
              style={[styles.reply, own ? { right: 4 } : { left: 4 }, { opacity: behind }]}
            />
            <Animated.View
              style={[styles.moving, { transform: [{ translateX: offset }, { translateY: lift }] }]}
              {...(!props.disabled && can.answer && handlers)}
            >
              <Bubble {...props} own={own} />
            </Animated.View>
          </View>
        </View>
        {can.share && <Tools {...props} />}
      </View>
    </View>
  );
});

/** Beside a photo, a film or a file. */
function Tools({ item, onShareFile, onSaveFile }: RowProps) {
  const { icons } = useAppTheme();
  const url = item.content ?? '';
  return (
    <View style={styles.tools}>
      <Tool icon={icons.icShareFile} label={t('Share')} onPress={() => onShareFile?.(url)} />
      <Tool icon={icons.icSaveFile} label={t('Download')} onPress={() => onSaveFile?.(url, item)} />
    </View>
  );
}

function Tool({ icon, label, onPress }: { icon: number; label: string; onPress: () => void }) {
  return (
    <PictureButton
      label={label}
      icon={icon}
      iconStyle={styles.sign}
      hitSlop={10}
      style={styles.tool}
      onPress={onPress}
    />
  );
}

const EDGE = 20;
const FACE = 48;
const INDENT = EDGE + FACE + 8;
/** There the way back to the newest message floats right beside a photo's share and save. */
const NARROW = Const.fullScreenWidth < 370;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingLeft: EDGE, paddingRight: EDGE },
  rowOwn: { flexDirection: 'row-reverse' },
  face: { width: FACE + 8 },
  // Beside the answer, not beside what it answers
  low: { marginTop: 46 },
  column: { flexShrink: 1, alignItems: 'flex-start', minWidth: 0, marginRight: 24 },
  columnOwn: { alignItems: 'flex-end', marginRight: 0, marginLeft: 56 },
  beside: { marginLeft: 0, marginRight: 0 },
  place: { maxWidth: '100%' },
  moving: { maxWidth: '100%' },
  reply: { position: 'absolute', bottom: 8, width: 24, height: 24 },
  bubble: { borderWidth: 1, borderColor: 'rgba(255,255,255,0.75)', maxWidth: '100%' },
  padded: { paddingHorizontal: 17, paddingVertical: 15 },
  filled: { borderWidth: 0 },
  stamp: { fontSize: 10, lineHeight: 12, marginTop: 6, textAlign: 'right' },
  // As wide as the longest, so that a short message keeps its width when it has arrived.
  stampOwn: { minWidth: 84 },
  pill: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    minWidth: 0,
    marginTop: 0,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 9,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.92)',
  },
  forwarded: { fontStyle: 'italic', marginBottom: 4, color: '#4A5578' },
  name: { fontSize: 12, color: '#3043A0', marginBottom: 4, ...face('semiBold') },
  indent: { marginLeft: INDENT, marginRight: EDGE },
  right: { marginRight: EDGE, textAlign: 'right' },
  tools: { alignSelf: 'center', gap: 12, marginHorizontal: NARROW ? 3 : 6 },
  tool: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 24, height: 24 },
});
