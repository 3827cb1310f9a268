import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { placeAt, RATE, type DriftProps } from './types';

const PARTS = Array.from({ length: 33 }, (_, i) => i / 32);
const [ACROSS, DOWN] = [0, 1].map((axis) => PARTS.map((part) => placeAt(part)[axis]));

export default function Drift({ reach, period, moving, style, children }: DriftProps) {
  const [part] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!moving) return undefined;
    const steps = period * RATE;
    const run = Animated.loop(
      Animated.timing(part, {
        toValue: 1,
        duration: period * 1000,
        // Between two steps nothing changes, so nothing is drawn.
        easing: (time) => Math.round(time * steps) / steps,
        useNativeDriver: true,
      }),
    );
    run.start();
    return () => run.stop();
  }, [part, period, moving]);
  const along = (shares: number[], far: number) =>
    part.interpolate({ inputRange: PARTS, outputRange: shares.map((share) => share * far) });
  return (
    <Animated.View
      style={[
        style,
        { transform: [{ translateX: along(ACROSS, reach[0]) }, { translateY: along(DOWN, reach[1]) }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}
