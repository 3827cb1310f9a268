import {
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { Animated, Easing, FlatList, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { useTimeAgo } from '@/hooks/useTimeAgo';
import { nativeDriver } from '@/platform/animation';
import { device } from '@/platform/device';
import { softTop } from '@/platform/softTop';
import PictureButton from '@/shared/components/buttons/PictureButton';
import type { ChatMessage, Id } from '@/store/chat/records';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import { isCloseToTop } from '@/utils/scroll';
import { FEW_AHEAD } from '../lists/fewAhead';
import TopFade from '../layout/TopFade';
import AppText from '../text/AppText';
import { hasOneMore, isEvent, isSameDay, toSections, type DayEvent, type DaySection } from './daySections';

export interface MessageListRef {
  scrollToNewest: () => void;
  /** Brings a message into view, however far away; false when the list doesn't hold it. */
  scrollToChat: (chatId: Id) => boolean;
}

export interface MessageListProps {
  /** Newest first. */
  chats: ChatMessage[];
  /** What stands among the messages by its time. */
  events?: DayEvent[];
  /** Most callers draw a `ChatRow`. */
  row: (place: { item: ChatMessage; index: number; section: DaySection }) => ReactElement;
  event?: (event: DayEvent) => ReactElement;
  /** In place of an empty list. */
  empty?: ReactNode;
  /** The user has reached the oldest message: earlier ones may follow. */
  onOldest?: () => void;
  /** Above the oldest message, such as a sign that earlier ones are on their way. */
  header?: ReactElement | null;
  /** Below the newest message, such as an answer on its way. */
  footer?: ReactElement | null;
  /** Hides the way back to the newest message. */
  quiet?: boolean;
  ref?: Ref<MessageListRef>;
}

interface Line {
  key: string;
  section: DaySection;
  /** Place within the day; the day's heading has none. */
  index?: number;
}

/** The bubble's own name outlasts the ids that a message gets on its way. */
const keyOf = (row: DaySection['data'][number], index: number) =>
  isEvent(row)
    ? `event ${String(row.time)} ${index}`
    : String(row.bubbleId ?? row.chatId ?? row.tempChatId ?? `${row.time} ${index}`);

function toLines(sections: DaySection[]): Line[] {
  const taken = new Map<string, number>();
  return sections.flatMap((section) => [
    ...section.data.map((row, index) => {
      const key = keyOf(row, index);
      const times = taken.get(key) ?? 0;
      taken.set(key, times + 1);
      return { key: times ? `${key} again ${times}` : key, section, index };
    }),
    { key: `day ${String(section.date)}`, section },
  ]);
}

interface Laid {
  chats: ChatMessage[];
  events?: DayEvent[];
  lines: Line[];
}

/** What somebody has just written joins the newest day. The lines of a long conversation stay as they are. */
function layOut(chats: ChatMessage[], events: DayEvent[] | undefined, before: Laid): Line[] {
  const [said] = chats;
  const day = before.lines[0]?.section;
  const joins =
    said?.bubbleId &&
    day &&
    !isEvent(day.data[0]) &&
    isSameDay(said, day.data[0]) &&
    events === before.events;
  if (!joins || !hasOneMore(chats, before.chats, 1)) return toLines(toSections(chats, events));
  const section = { ...day, data: [said, ...day.data] };
  // With the day's heading.
  const count = section.data.length;
  const lower = before.lines.slice(0, count).map(({ key, index }) => ({
    key,
    section,
    index: index === undefined ? index : index + 1,
  }));
  return [{ key: keyOf(said, 0), section, index: 0 }, ...lower, ...before.lines.slice(count)];
}

const RETRY = 80;
const SOFT = softTop(24);

/** A message that has just come rises into its place. */
function Arriving({ children }: { children: ReactNode }) {
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(way, {
      toValue: 1,
      duration: 200,
      easing: Easing.out(Easing.quad),
      useNativeDriver: nativeDriver,
    }).start();
  }, [way]);
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [12, 0] });
  return <Animated.View style={{ opacity: way, transform: [{ translateY }] }}>{children}</Animated.View>;
}

function Day({ date }: { date: DaySection['date'] }) {
  return (
    <AppText kind="secondary18" center style={styles.day}>
      {useTimeAgo(date)}
    </AppText>
  );
}

/** The way back to the newest message. It comes in from the edge, and goes there; on Android it does so at once. */
function BackButton({ isShown, onPress }: { isShown: boolean; onPress: () => void }) {
  const { icons } = useAppTheme();
  const still = useReducedMotion();
  const [way] = useState(() => new Animated.Value(0));
  const [isThere, setThere] = useState(isShown);
  if (isShown && !isThere) setThere(true);
  useEffect(() => {
    const move = Animated.timing(way, {
      toValue: Number(isShown),
      duration: still || device.os === 'android' ? 0 : 180,
      easing: Easing.out(Easing.quad),
      useNativeDriver: nativeDriver,
    });
    move.start(({ finished }) => finished && !isShown && setThere(false));
    return () => move.stop();
  }, [way, isShown, still]);

  if (!isThere) return null;
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [120, 0] });
  return (
    <View style={styles.back}>
      <Animated.View style={{ transform: [{ translateX }] }}>
        <PictureButton
          label="Về tin nhắn mới nhất"
          icon={icons.icArrowDown}
          iconStyle={styles.arrow}
          disc={40}
          disabled={!isShown}
          style={styles.disc}
          onPress={onPress}
        />
      </Animated.View>
    </View>
  );
}

/** A conversation by days, the newest message at the foot. */
export default function MessageList(props: MessageListProps) {
  const { chats, events, empty, quiet = false, ref } = props;
  const list = useRef<FlatList<Line>>(null);
  const [isAway, setAway] = useState(false);
  const [laid] = useState<Laid>({ chats: [], lines: [] });
  const lines = useMemo(() => layOut(chats, events, laid), [chats, events, laid]);
  Object.assign(laid, { chats, events, lines });

  /** Those that were there when the list was first drawn need no entrance. */
  const known = useRef<{ newest?: string; arrived: Set<string> }>({ arrived: new Set() });
  const newest = lines[0]?.key;
  if (newest !== known.current.newest) {
    // Own words rise by themselves, and an answer has been seen while it grew.
    const isSeen = Boolean(chats[0]?.bubbleId || chats[0]?.tempChatId);
    // The first page of the history puts the message in the place of its preview.
    const isLater = lines.some(({ key }) => key === known.current.newest);
    if (isLater && !isSeen) known.current.arrived.add(newest);
    known.current.newest = newest;
  }

  /** Where a longer way leads; whoever scrolls meanwhile ends it. */
  const target = useRef<number>(undefined);
  const scrollTo = (index: number) => {
    target.current = index;
    list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
  };
  const endWay = () => {
    target.current = undefined;
  };
  const scrollToNewest = () => {
    endWay();
    list.current?.scrollToOffset({ offset: 0, animated: true });
  };
  useImperativeHandle(ref, () => ({
    scrollToNewest,
    scrollToChat(chatId) {
      const index = lines.findIndex(({ section, index: at }) => {
        const row = at === undefined ? undefined : section.data[at];
        return row && !isEvent(row) && sameId(row.chatId, chatId);
      });
      if (index >= 0) scrollTo(index);
      return index >= 0;
    },
  }));

  const draw = ({ key, section, index }: Line) => {
    if (index === undefined) return <Day date={section.date} />;
    const item = section.data[index];
    if (isEvent(item)) return props.event?.(item) ?? null;
    const row = props.row({ item, index, section });
    return known.current.arrived.has(key) ? <Arriving>{row}</Arriving> : row;
  };

  if (!lines.length) return <View style={styles.list}>{empty}</View>;
  return (
    <View style={[styles.list, SOFT]}>
      <FlatList
        ref={list}
        inverted
        data={lines}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => draw(item)}
        initialNumToRender={10}
        {...FEW_AHEAD}
        onScrollBeginDrag={endWay}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={64}
        onScroll={({ nativeEvent }) => setAway(!isCloseToTop(nativeEvent))}
        onEndReachedThreshold={0.5}
        onEndReached={props.onOldest}
        // A row far away isn't laid out yet: go near it, then on to it.
        onScrollToIndexFailed={({ index, averageItemLength }) => {
          list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
          setTimeout(() => target.current === index && scrollTo(index), RETRY);
        }}
        // The list is upside down: its end is on top.
        ListFooterComponent={props.header}
        ListHeaderComponent={props.footer}
        contentContainerStyle={styles.content}
      />
      {!SOFT && <TopFade height={18} color="#F8FCFF" />}
      <BackButton isShown={isAway && !quiet} onPress={scrollToNewest} />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  // Upside down: the day of the oldest message stands clear of the fade.
  content: { paddingTop: 6, paddingBottom: 14 },
  // Nearer to the messages that it heads than to those before.
  day: {
    alignSelf: 'center',
    marginTop: 11,
    marginBottom: 3,
    paddingHorizontal: 10,
    borderRadius: 9,
    overflow: 'hidden',
    color: '#4A5578',
    backgroundColor: 'rgba(255,255,255,0.6)',
  },
  back: { position: 'absolute', right: 20, bottom: 48 },
  disc: { backgroundColor: '#FFFFFF', ...hardEdge('#B7CDE6') },
  arrow: { width: 24, height: 24 },
});
