import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { useInView } from './useInView';
import { useReducedMotion } from './useReducedMotion';

/** Runs from 0 to 1 again and again while the screen is in view; it stands still for who wants less movement. */
export function useLoop(duration: number, { delay = 0, back = false, resting = false } = {}) {
  const inView = useInView();
  const still = useReducedMotion() || resting;
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!inView || still) return undefined;
    const to = (toValue: number) =>
      Animated.timing(value, {
        toValue,
        duration,
        easing: back ? Easing.inOut(Easing.quad) : Easing.linear,
        useNativeDriver: nativeDriver,
      });
    const run = Animated.loop(back ? Animated.sequence([to(1), to(0)]) : to(1));
    const timer = setTimeout(() => run.start(), delay);
    return () => {
      clearTimeout(timer);
      run.stop();
    };
  }, [value, duration, delay, back, inView, still]);
  return value;
}
