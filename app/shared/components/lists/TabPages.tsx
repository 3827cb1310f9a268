import { useEffect, useLayoutEffect, useRef, useState, type ReactElement } from 'react';
import {
  Animated,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { useEffectEvent } from '@/platform/useEffectEvent';

interface Props {
  keys: string[];
  index: number;
  /** Follows the pages, in pages from the left. */
  position: Animated.Value;
  swipes: boolean;
  page: (index: number) => ReactElement | null;
  /** What stands in place of a page while it is swiped in. */
  placeholder: (index: number) => ReactElement | null;
  /** The user has swiped to another page. */
  onSettle: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

const SLIDE = 200;
/** A move that was asked for is over by then, also where nothing scrolls. */
const LATEST = 600;
const QUIET = 120;
/** So near to its place a page counts as arrived. */
const NEAR = 0.03;

/** The contents of tabs, side by side. Only the open one is there, and the one that is leaving, until it is gone. */
export default function TabPages(props: Props) {
  const { keys, index, position, swipes, page, placeholder, style } = props;
  const [{ width, isMeasured }, setSize] = useState({ width: Const.fullScreenWidth, isMeasured: false });
  const measure = (now?: number) => {
    // A screen that lies below others has no width for a while.
    if (now && !(isMeasured && now === width)) setSize({ width: now, isMeasured: true });
  };
  const [rest, setRest] = useState(index);
  const [start] = useState({ x: index * width, y: 0 });
  const scroll = useRef<ScrollView>(null);
  const widthNow = () =>
    (scroll.current?.getNativeScrollRef?.() as { offsetWidth?: number } | null | undefined)?.offsetWidth;
  /** Where the pages are, and where they have been sent. */
  const at = useRef(index);
  const target = useRef<number | null>(null);
  const quiet = useRef<ReturnType<typeof setTimeout>>(undefined);

  const settle = (there: number) => {
    clearTimeout(quiet.current);
    target.current = null;
    at.current = there;
    setRest(there);
    if (there !== index && there < keys.length) props.onSettle(there);
  };

  /** The tab that was asked for opens, also where something has held the pages up on their way. */
  const arrive = () => {
    const there = target.current;
    // Below another screen nothing scrolls: the way goes on when that has gone.
    if (there === null || widthNow() === 0) return;
    scroll.current?.scrollTo({ x: there * width, animated: false });
    settle(there);
  };

  const onScroll = ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
    // Pages that were taken away scroll as well, and so do those of a screen that lies below others.
    if (!keys.length || !nativeEvent.layoutMeasurement.width) return;
    const now = nativeEvent.contentOffset.x / width;
    const there = Math.round(now);
    position.setValue(now);
    clearTimeout(quiet.current);
    if (Math.abs(now - there) < NEAR && there === (target.current ?? there)) settle(there);
    else quiet.current = setTimeout(() => (target.current === null ? settle(there) : arrive()), QUIET);
  };
  useEffect(() => () => clearTimeout(quiet.current), []);

  const move = useEffectEvent(() => {
    // Who has just left for another page may want to come back before that is there.
    if (at.current === index && target.current === null) return undefined;
    clearTimeout(quiet.current);
    if (!swipes || !isMeasured) {
      Animated.timing(position, { toValue: index, duration: SLIDE, useNativeDriver: false }).start();
      at.current = index;
      setRest(index);
      return undefined;
    }
    target.current = index;
    scroll.current?.scrollTo({ x: index * width, animated: true });
    return setTimeout(() => target.current === index && arrive(), LATEST);
  });
  useEffect(() => {
    const timer = move();
    return () => clearTimeout(timer);
  }, [index]);

  // Before anything is drawn: the first page would jump from the screen's width to its own.
  const measureFirst = useEffectEvent(() => measure(widthNow()));
  useLayoutEffect(() => measureFirst(), []);

  /** The open page stays in view when the pages change their width or number. */
  const hold = useEffectEvent(() => {
    if (target.current === null) scroll.current?.scrollTo({ x: index * width, animated: false });
  });
  useLayoutEffect(() => hold(), [width, isMeasured, keys.length]);

  if (!swipes) return <View style={[styles.pages, style]}>{keys.length > index && page(index)}</View>;
  return (
    <ScrollView
      ref={scroll}
      horizontal
      pagingEnabled
      bounces={false}
      directionalLockEnabled
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentOffset={start}
      style={[styles.pages, style]}
      onLayout={({ nativeEvent: { layout } }) => {
        measure(layout.width);
        arrive();
      }}
      onScrollBeginDrag={() => {
        // From here on the finger decides.
        target.current = null;
      }}
      onScroll={onScroll}
    >
      {keys.map((key, i) => (
        <View key={key} aria-hidden={i !== index} style={[styles.page, { width }]}>
          {i === index || (isMeasured && i === rest) ? page(i) : placeholder(i)}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  page: { height: '100%' },
});
