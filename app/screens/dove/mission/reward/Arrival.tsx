import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';

const RINGS = [0, 1, 2];
const R = 60;

/** A new level's number lands, and rings of light run from it. */
export default function Arrival({ children }: { children: ReactNode }) {
  const still = useReducedMotion();
  const [landing] = useState(() => new Animated.Value(0));
  const [spread] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const run = Animated.parallel([
      Animated.timing(landing, {
        toValue: 1,
        duration: still ? 150 : 450,
        easing: still ? Easing.linear : Easing.out(Easing.back(1.4)),
        useNativeDriver: nativeDriver,
      }),
      Animated.timing(spread, {
        toValue: still ? 0 : 1,
        duration: 900,
        easing: Easing.out(Easing.cubic),
        useNativeDriver: nativeDriver,
      }),
    ]);
    run.start();
    const tick = setTimeout(() => haptics.impactLight(), 450);
    return () => {
      run.stop();
      clearTimeout(tick);
    };
  }, [landing, spread, still]);

  return (
    <View style={styles.center}>
      {!still &&
        RINGS.map((ring) => (
          <Animated.View
            key={ring}
            style={[
              styles.ring,
              {
                opacity: spread.interpolate({
                  inputRange: [0, 0.1, 1],
                  outputRange: [0, 0.7 - ring * 0.2, 0],
                }),
                transform: [
                  { scale: spread.interpolate({ inputRange: [0, 1], outputRange: [1, 5.2 - ring] }) },
                ],
              },
            ]}
          />
        ))}
      <Animated.View
        style={{
          opacity: landing.interpolate({ inputRange: [0, 0.5], outputRange: [0, 1], extrapolate: 'clamp' }),
          transform: [
            { scale: still ? 1 : landing.interpolate({ inputRange: [0, 1], outputRange: [2, 1] }) },
          ],
        }}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    width: 2 * R,
    height: 2 * R,
    borderRadius: R,
    borderWidth: 3,
    borderColor: '#FFFFFF',
    pointerEvents: 'none',
  },
});
