import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import { useMyPako } from '@/store/dove/selectors';

/** While the mascot sleeps, the world around him is dark. */
export default function Night() {
  const asleep = useMyPako().SLEEP_STATUS === 'SLEEPING';
  const still = useReducedMotion();
  const [shade] = useState(() => new Animated.Value(Number(asleep)));
  useEffect(() => {
    Animated.timing(shade, {
      toValue: Number(asleep),
      duration: still ? 150 : 1200,
      useNativeDriver: nativeDriver,
    }).start();
  }, [shade, asleep, still]);
  return <Animated.View style={[styles.night, { opacity: shade }]} />;
}

const styles = StyleSheet.create({
  night: {
    position: 'absolute',
    inset: 0,
    pointerEvents: 'none',
    backgroundColor: 'rgba(12, 14, 74, 0.56)',
  },
});
