import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { useReducedMotion } from './useReducedMotion';

const REST = 600;

/**
 * For what floats over a page that scrolls: `aside` goes to 1 while the page moves, and back to 0 once it rests.
 * `onScroll` belongs to the page.
 */
export function useStepAside() {
  const [aside] = useState(() => new Animated.Value(0));
  const still = useReducedMotion();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onScroll = useMemo(() => {
    let isAway = false;
    const go = (away: boolean) => {
      if (away === isAway) return;
      isAway = away;
      Animated.timing(aside, {
        toValue: Number(away),
        duration: still ? 0 : 180,
        useNativeDriver: nativeDriver,
      }).start();
    };
    return () => {
      go(true);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => go(false), REST);
    };
  }, [aside, still]);
  return { aside, onScroll };
}
