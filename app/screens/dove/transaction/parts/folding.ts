import { createContext, useContext, useEffect, useMemo, useState } from 'react';
import { Animated, type ScrollViewProps } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';

/** How far a list moves before it is read rather than touched. */
const READING = 24;

interface Folding {
  onScroll: NonNullable<ScrollViewProps['onScroll']>;
  /** Another list begins at its top. */
  open: () => void;
}

const Above = createContext<Folding | null>(null);
export const FoldingProvider = Above.Provider;

/** What stands above a list and makes room for it while it is read: `folded` goes from 0 to 1. */
export function useFolding() {
  const [folded] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(0);
  const still = useReducedMotion();
  const folding = useMemo<Folding>(() => {
    let isFolded = false;
    const go = (fold: boolean) => {
      if (fold === isFolded) return;
      isFolded = fold;
      Animated.timing(folded, {
        toValue: Number(fold),
        duration: still ? 0 : 220,
        // Heights can't be moved by the phone's own driver.
        useNativeDriver: false,
      }).start();
    };
    return {
      open: () => go(false),
      onScroll: ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        // A list that would fit into the new room would jump back and open it again.
        const isLong = contentSize.height - layoutMeasurement.height > height + 2 * READING;
        if (contentOffset.y <= 0) go(false);
        else if (isLong && contentOffset.y > READING) go(true);
      },
    };
  }, [folded, height, still]);
  return { folded, height, setHeight, folding };
}

/** For the list below: what folds above it follows its scrolling. */
export function useFoldAbove() {
  const above = useContext(Above);
  useEffect(() => above?.open(), [above]);
  return above?.onScroll;
}
