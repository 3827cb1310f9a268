import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Circle, LinearGradient, Stop } from 'react-native-svg';
import { useReducedMotion } from '@/hooks/useReducedMotion';

const ROUND = 1800;
const FROM = 104;
const TO = 230;
const COUNT = 3;
/** Without movement they stand where they would pass. */
const AT_REST = 0.2;

/** Rings of light that run out from a picture while it rings. Their middle is the middle of this view. */
export default function LightRings({ color = '#8FF0FF' }: { color?: string }) {
  const still = useReducedMotion();
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (still) return undefined;
    const run = Animated.loop(
      Animated.timing(time, { toValue: 1, duration: ROUND, easing: Easing.linear, useNativeDriver: true }),
    );
    run.start();
    return () => run.stop();
  }, [still, time]);

  return (
    <View style={styles.middle}>
      {Array.from({ length: COUNT }, (_, i) => {
        const phase = still ? new Animated.Value((AT_REST + i / COUNT) % 1) : passing(time, i / COUNT);
        return (
          <Animated.View
            key={i}
            style={[
              styles.ring,
              {
                opacity: phase.interpolate({ inputRange: [0, 0.08, 1], outputRange: [0, 0.55, 0] }),
                transform: [
                  { scale: phase.interpolate({ inputRange: [0, 1], outputRange: [FROM / TO, 1] }) },
                ],
              },
            ]}
          >
            {/* It fades out above the name. */}
            <Svg width={2 * TO} height={2 * TO}>
              <LinearGradient id="light" x1="0" y1="0" x2="0" y2="1">
                <Stop offset="0.35" stopColor={color} stopOpacity={1} />
                <Stop offset="0.72" stopColor={color} stopOpacity={0} />
              </LinearGradient>
              <Circle cx={TO} cy={TO} r={TO - 2} fill="none" stroke="url(#light)" strokeWidth={2.4} />
            </Svg>
          </Animated.View>
        );
      })}
    </View>
  );
}

/** The same round, begun later. */
const passing = (time: Animated.Value, ahead: number) =>
  Animated.modulo(Animated.add(time, ahead), 1) as unknown as Animated.Value;

const styles = StyleSheet.create({
  middle: { position: 'absolute', width: 0, height: 0, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', width: 2 * TO, height: 2 * TO },
});
