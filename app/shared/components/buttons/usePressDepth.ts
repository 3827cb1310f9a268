import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';

const DURATION = 300;
const STEPS = [0, 0.25, 0.5, 1];

/** The movement of a layered button: its face rests `delta` from its base and sinks onto it while pressed. */
export function usePressDepth(
  delta: number,
  { tick = true, from = -1 }: { tick?: boolean; from?: 1 | -1 } = {},
) {
  const [progress] = useState(() => new Animated.Value(0));
  const run = (toValue: 0 | 1) =>
    Animated.timing(progress, {
      toValue,
      duration: DURATION,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: nativeDriver,
    }).start();

  return {
    progress,
    offset: progress.interpolate({
      inputRange: STEPS,
      outputRange: [from * Math.abs(delta), from * 2, from, 0],
    }),
    handlers: {
      onPressIn() {
        if (tick) haptics.impactLight();
        run(1);
      },
      onPressOut: () => run(0),
    },
  };
}
