import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { useReducedMotion } from './useReducedMotion';

const REST = 600;

/** Who is so near to the page's start reads nothing further down. */
const START = 40;

/**
 * For what floats over a page that scrolls: `aside` goes to 1 while the page moves, and back to 0 once it rests.
 * With `reading` it stays away from who reads on, until they turn back. `onScroll` belongs to the page.
 */
export function useStepAside({ reading = false } = {}) {
  const [aside] = useState(() => new Animated.Value(0));
  const still = useReducedMotion();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onScroll = useMemo(() => {
    let isAway = false;
    let place = 0;
    const go = (away: boolean) => {
      if (away === isAway) return;
      isAway = away;
      Animated.timing(aside, {
        toValue: Number(away),
        duration: still ? 0 : 180,
        useNativeDriver: nativeDriver,
      }).start();
    };
    return (event?: NativeSyntheticEvent<NativeScrollEvent>) => {
      const y = event?.nativeEvent.contentOffset.y ?? 0;
      const isReadingOn = reading && y >= place && y > START;
      place = y;
      go(true);
      clearTimeout(timer.current);
      if (!isReadingOn) timer.current = setTimeout(() => go(false), REST);
    };
  }, [aside, still, reading]);
  return { aside, onScroll };
}
