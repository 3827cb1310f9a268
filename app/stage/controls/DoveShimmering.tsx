/*
 * Measures its content and moves a diagonal gradient across it from left to right, again and
 * again. An interval starts the sweeps, a single animated value from 0 to 1 carries them, and the
 * measured width turns that value into a distance. Until the first layout the height is 0, so no
 * light is seen.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { nativeDriver } from '@/platform/animation';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Width of the light. */
  thickness?: number;
  /** From the start of one sweep to the start of the next (ms). */
  interval?: number;
  /** Of one sweep (ms). */
  duration?: number;
}

/**
 * Colours and places are matched by index, so both lists need the same length.
 */
const LIGHT = ['#ebebeb', '#c5c5c5', '#ebebeb'] as const;
const PLACES = [0.3, 0.5, 0.7] as const;

/** Sweeps a narrow light over content that is still on its way. */
export default function DoveShimmering({
  children,
  style,
  thickness = 14,
  interval = 1000,
  duration = 1000,
}: Props) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [sweep] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // The first sweep comes one interval after mounting. If interval is shorter than duration,
    // setValue cuts off the running sweep, whose callback then gets finished false and leaves the
    // new one alone.
    const timer = setInterval(() => {
      sweep.setValue(0);
      Animated.timing(sweep, {
        toValue: 1,
        duration,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: nativeDriver,
        isInteraction: false,
      }).start(({ finished }) => finished && sweep.setValue(0));
    }, interval);
    // Stopping both matters when the timing props change too, as the old interval would otherwise
    // go on beside the new one.
    return () => {
      clearInterval(timer);
      sweep.stopAnimation();
    };
  }, [sweep, interval, duration]);

  // For a width of 200 the light goes from -200 to 0 in the first fifth, then through 80 and 160
  // to 200.
  const translateX = sweep.interpolate({
    inputRange: [0, 0.2, 0.6, 0.8, 1],
    outputRange: [-width, 0, 0.4 * width, 0.8 * width, width],
  });
  return (
    <View
      style={style}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {children}
      <Animated.View style={[styles.holder, { height, transform: [{ translateX }] }]}>
        <LinearGradient
          colors={LIGHT}
          locations={PLACES}
          start={{ x: 0, y: 1 }}
          end={{ x: 1, y: 0 }}
          style={{ width: thickness, height }}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  holder: {
    position: 'absolute',
    top: 0,
    left: 0,
    overflow: 'hidden',
    alignItems: 'center',
    pointerEvents: 'none',
  },
});
