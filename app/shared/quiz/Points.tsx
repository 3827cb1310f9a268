import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import AppText from '@/shared/components/text/AppText';

const FLIGHT = 420;

/** What an answer earned flies from the board to the total. */
export function FlyingPoints({ point, from, to }: { point: number; from: number[]; to: number[] }) {
  const still = useReducedMotion();
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.timing(way, {
      toValue: 1,
      duration: FLIGHT,
      easing: Easing.inOut(Easing.cubic),
      useNativeDriver: nativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [way]);
  if (still) return null;
  const between = (a: number, b: number) => way.interpolate({ inputRange: [0, 1], outputRange: [a, b] });
  return (
    <Animated.View
      style={[
        styles.flying,
        {
          opacity: way.interpolate({ inputRange: [0, 0.9, 1], outputRange: [1, 1, 0] }),
          transform: [
            { translateX: between(from[0], to[0]) },
            { translateY: between(from[1], to[1]) },
            { scale: between(1, 0.6) },
          ],
        },
      ]}
    >
      <AppText kind="titleS24" color="#FFE98A" center>{`+${point}`}</AppText>
    </Animated.View>
  );
}

/** The sum so far: new points count when they have arrived. */
export function Total({ label, total }: { label: string; total: number }) {
  const still = useReducedMotion();
  const [shown, setShown] = useState(total);
  const [bump] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (shown === total) return undefined;
    const timer = setTimeout(
      () => {
        setShown(total);
        bump.setValue(1);
        Animated.timing(bump, { toValue: 0, duration: 260, useNativeDriver: nativeDriver }).start();
      },
      still ? 0 : FLIGHT,
    );
    return () => clearTimeout(timer);
  }, [bump, shown, total, still]);
  const scale = bump.interpolate({ inputRange: [0, 1], outputRange: [1, 1.2] });
  return (
    <View style={styles.total}>
      <AppText color="#FFFFFF" center>
        {label}
      </AppText>
      <Animated.View style={{ transform: [{ scale: still ? 1 : scale }] }}>
        <AppText kind="titleS24" color="#FFE98A" center>{`${shown} điểm`}</AppText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  flying: { position: 'absolute', left: -40, top: -16, width: 80, zIndex: 2, pointerEvents: 'none' },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
