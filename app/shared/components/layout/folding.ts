import { createContext, useContext, useEffect, useMemo, useState } from 'react';
import { Animated, type NativeScrollEvent } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { useReducedMotion } from '@/hooks/useReducedMotion';

interface Fold {
  unfold: () => void;
  onScroll: (event: { nativeEvent: NativeScrollEvent }) => void;
}
const Folding = createContext<Fold | null>(null);

/** Around the pages below what folds. */
export const FoldingProvider = Folding.Provider;

/** Phones so low that what stands above a page gives way to who reads on. */
export const FOLDS = IS_SHORT;

/** For a page below it: what its scrolling view tells. */
export function useFolding() {
  const fold = useContext(Folding);
  // Another tab begins at its top.
  useEffect(() => fold?.unfold(), [fold]);
  return FOLDS ? { onScroll: fold?.onScroll, scrollEventThrottle: 32 } : {};
}

const START = 24;

/** For what is `height` high and folds: `folded` goes from 0 to 1, `fold` belongs to the provider. */
export function useFold(height: number) {
  const still = useReducedMotion();
  const [isFolded, setFolded] = useState(false);
  const [folded] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const glide = Animated.timing(folded, {
      toValue: Number(isFolded),
      duration: still ? 0 : 180,
      useNativeDriver: false,
    });
    glide.start();
    return () => glide.stop();
  }, [folded, isFolded, still]);
  const fold = useMemo<Fold>(
    () => ({
      unfold: () => setFolded(false),
      onScroll({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) {
        // What fits into the room won would jump back to its top, and unfold it again.
        const isLong = contentSize.height - layoutMeasurement.height > height + START;
        setFolded((was) => (was ? contentOffset.y > 0 : isLong && contentOffset.y > START));
      },
    }),
    [height],
  );
  return { folded, fold };
}
