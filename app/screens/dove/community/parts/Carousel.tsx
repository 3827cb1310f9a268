import { useEffect, useRef, useState, type ReactElement } from 'react';
import { Animated, Pressable, StyleSheet, type ScrollView } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { WIDTH } from './measures';

interface Props<Row> {
  rows: readonly Row[];
  /** Of one card. */
  width: number;
  keyOf: (row: Row) => string;
  labelOf: (row: Row) => string;
  card: (row: Row) => ReactElement;
}

const SETTLED = 1000;
const SMALL = 0.7;

/** Cards side by side across the screen; the one in the middle is the largest. It begins in the middle of the row. */
export default function Carousel<Row>({ rows, width, keyOf, labelOf, card }: Props<Row>) {
  const scroll = useRef<ScrollView>(null);
  const [x] = useState(() => new Animated.Value(0));
  const show = (index: number) => scroll.current?.scrollTo({ x: index * width, animated: true });

  // Loaded again, the same rows stay where the user has left them.
  const content = JSON.stringify(rows);
  const middle = Math.ceil(rows.length / 2) - 1;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    if (middle >= 0)
      timer.current = setTimeout(
        () => scroll.current?.scrollTo({ x: middle * width, animated: true }),
        SETTLED,
      );
    return () => clearTimeout(timer.current);
  }, [content, middle, width]);

  return (
    <Animated.ScrollView
      ref={scroll}
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={width}
      decelerationRate="fast"
      scrollEventThrottle={16}
      onScrollBeginDrag={() => clearTimeout(timer.current)}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x } } }], {
        useNativeDriver: nativeDriver,
      })}
      style={styles.slider}
      contentContainerStyle={{ paddingHorizontal: (WIDTH - width) / 2 }}
    >
      {rows.map((row, i) => {
        const scale = x.interpolate({
          inputRange: [(i - 1) * width, i * width, (i + 1) * width],
          outputRange: [SMALL, 1, SMALL],
          extrapolate: 'clamp',
        });
        return (
          <Pressable
            key={keyOf(row)}
            accessibilityRole="button"
            accessibilityLabel={labelOf(row)}
            style={styles.snap}
            onPress={() => show(i)}
          >
            <Animated.View style={{ transform: [{ scale }] }}>{card(row)}</Animated.View>
          </Pressable>
        );
      })}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  slider: { width: WIDTH, flexGrow: 0, scrollSnapType: 'x mandatory' } as object,
  // Browsers need to know where a swipe may end.
  snap: { scrollSnapAlign: 'center' } as object,
});
