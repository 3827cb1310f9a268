import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import AppText from '../text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  values: number[];
  index: number;
  onValueChange: (value: number) => void;
  /** White on the dark, five rows, without lines: for wheels side by side that share a band. */
  night?: boolean;
  /** What it is that turns. */
  label?: string;
}

const DAY = { item: 48, height: 152 };
const NIGHT = { item: 36, height: 180 };
const twoDigits = (value: number) => String(value).padStart(2, '0');
/** The wheel has come to rest. */
const QUIET = 120;

/** A wheel of numbers: the one between the lines is chosen. */
export default function WheelPicker({ values, index, onValueChange, night = false, label }: Props) {
  const { item, height } = night ? NIGHT : DAY;
  const edge = (height - item) / 2;
  const { colors } = useAppTheme();
  const scroll = useRef<ScrollView>(null);
  const quiet = useRef<ReturnType<typeof setTimeout>>(undefined);
  // At the first row it stands by itself, and reports nothing before somebody turns it.
  const isPlaced = useRef(index === 0);
  const [start] = useState({ x: 0, y: index * item });
  useEffect(() => () => clearTimeout(quiet.current), []);

  const turnTo = (to: number, animated = true) => scroll.current?.scrollTo({ y: to * item, animated });
  const settle = (y: number) => {
    // A phone may report the first row before it has turned to the right one.
    if (!isPlaced.current) return turnTo(index, false);
    const at = Math.min(values.length - 1, Math.max(0, Math.round(y / item)));
    if (Math.abs(y - at * item) > 1) turnTo(at);
    if (at !== index) onValueChange(values[at]);
    return undefined;
  };

  return (
    <View style={[styles.wheel, { height }, night && styles.half]}>
      {!night && <View style={[styles.window, { top: edge, height: item, borderColor: colors.neutral }]} />}
      <ScrollView
        ref={scroll}
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        aria-valuetext={String(values[index])}
        contentOffset={start}
        snapToInterval={item}
        decelerationRate="fast"
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingVertical: edge }}
        onLayout={() => turnTo(index, false)}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          isPlaced.current ||= Math.round(contentOffset.y / item) === index;
          clearTimeout(quiet.current);
          quiet.current = setTimeout(() => settle(contentOffset.y), QUIET);
        }}
      >
        {values.map((value, i) => (
          <TouchableOpacity
            key={value}
            accessibilityRole="button"
            aria-selected={i === index}
            style={[styles.item, { height: item }]}
            onPress={() => turnTo(i)}
          >
            {night ? (
              <AppText kind="titleS18" color="#FFFFFF" style={i !== index && styles.other}>
                {twoDigits(value)}
              </AppText>
            ) : (
              <AppText
                kind={i === index ? 'titleS24' : 'title16Regular'}
                color={i === index ? 'primaryShadow' : 'secondaryText'}
              >
                {value}
              </AppText>
            )}
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { width: 200, alignSelf: 'center' },
  half: { width: 72 },
  window: { position: 'absolute', left: 0, right: 0, borderTopWidth: 1, borderBottomWidth: 1 },
  item: { alignItems: 'center', justifyContent: 'center' },
  other: { opacity: 0.3 },
});
