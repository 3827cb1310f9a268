import { LinearGradient } from 'expo-linear-gradient';
import { useMemo, useState } from 'react';
import { Animated, StyleSheet, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { HAIR } from './SoftEdge';

interface Props {
  height?: number;
  /** The ground's colour there, in six digits. */
  color?: `#${string}`;
  opacity?: Animated.AnimatedInterpolation<number>;
}

const SOLID = [0, 0.45, 1] as const;

/** At the upper edge of a list, over it: what scrolls out fades instead of being cut. */
export default function TopFade({ height = 16, color = '#FFFFFF', opacity }: Props) {
  return (
    <Animated.View style={[styles.fade, { height: height + HAIR, opacity }]}>
      <LinearGradient colors={[color, color, `${color}00`]} locations={SOLID} style={styles.light} />
    </Animated.View>
  );
}

/**
 * For a list that begins right below its edge: `list` belongs to it, `opacity` to the fade, which comes with the first
 * step. `passed` is how far the list has gone.
 */
export function useTopFade() {
  const [passed] = useState(() => new Animated.Value(0));
  return useMemo(
    () => ({
      passed,
      opacity: passed.interpolate({ inputRange: [0, 12], outputRange: [0, 1], extrapolate: 'clamp' }),
      list: {
        scrollEventThrottle: 32,
        onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
          passed.setValue(nativeEvent.contentOffset.y),
      },
    }),
    [passed],
  );
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', top: -HAIR, left: 0, right: 0, pointerEvents: 'none' },
  light: { flex: 1 },
});
