import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  values: number[];
  index: number;
  onValueChange: (value: number) => void;
}

const ITEM = 48;
const HEIGHT = 152;
/** The wheel has come to rest. */
const QUIET = 120;

/** A wheel of numbers: the one between the lines is chosen. */
export default function WheelPicker({ values, index, onValueChange }: Props) {
  const { colors } = useAppTheme();
  const scroll = useRef<ScrollView>(null);
  const quiet = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [start] = useState({ x: 0, y: index * ITEM });
  useEffect(() => () => clearTimeout(quiet.current), []);

  const turnTo = (to: number, animated = true) => scroll.current?.scrollTo({ y: to * ITEM, animated });
  const settle = (y: number) => {
    const at = Math.min(values.length - 1, Math.max(0, Math.round(y / ITEM)));
    if (Math.abs(y - at * ITEM) > 1) turnTo(at);
    if (at !== index) onValueChange(values[at]);
  };

  return (
    <View style={styles.wheel}>
      <View style={[styles.window, { borderColor: colors.neutral }]} />
      <ScrollView
        ref={scroll}
        accessibilityRole="adjustable"
        aria-valuetext={String(values[index])}
        contentOffset={start}
        snapToInterval={ITEM}
        decelerationRate="fast"
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        onLayout={() => turnTo(index, false)}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          clearTimeout(quiet.current);
          quiet.current = setTimeout(() => settle(contentOffset.y), QUIET);
        }}
      >
        {values.map((value, i) => (
          <TouchableOpacity
            key={value}
            accessibilityRole="button"
            aria-selected={i === index}
            style={styles.item}
            onPress={() => turnTo(i)}
          >
            <AppText
              kind={i === index ? 'titleS24' : 'title16Regular'}
              color={i === index ? 'primaryShadow' : 'secondaryText'}
            >
              {value}
            </AppText>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { width: 200, height: HEIGHT, alignSelf: 'center' },
  window: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: (HEIGHT - ITEM) / 2,
    height: ITEM,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  content: { paddingVertical: (HEIGHT - ITEM) / 2 },
  item: { height: ITEM, alignItems: 'center', justifyContent: 'center' },
});
