import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { Animated, type NativeScrollEvent } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import GiftCard, { GIFT_FOLDS, GIFT_HEIGHT, type GiftCardProps } from './GiftCard';

interface Fold {
  unfold: () => void;
  onScroll: (event: { nativeEvent: NativeScrollEvent }) => void;
}
const Folding = createContext<Fold | null>(null);

/** For a page below a gift's picture: what its scrolling view tells, so that short phones' picture gives way to who reads on. */
export function useFolding() {
  const fold = useContext(Folding);
  // Another tab begins at its top.
  useEffect(() => fold?.unfold(), [fold]);
  return GIFT_FOLDS ? { onScroll: fold?.onScroll, scrollEventThrottle: 32 } : {};
}

const START = 24;
const AIR = 18;

/** A gift's picture, and the tabs below it. */
export default function GiftHead({ children, ...card }: GiftCardProps & { children: ReactNode }) {
  const still = useReducedMotion();
  const [isFolded, setFolded] = useState(false);
  const [height] = useState(() => new Animated.Value(GIFT_HEIGHT));
  useEffect(() => {
    const glide = Animated.timing(height, {
      toValue: isFolded ? 0 : GIFT_HEIGHT,
      duration: still ? 0 : 180,
      useNativeDriver: false,
    });
    glide.start();
    return () => glide.stop();
  }, [height, isFolded, still]);
  // Without it the tabs move up to the sheet's edge.
  const marginBottom = height.interpolate({ inputRange: [0, GIFT_HEIGHT], outputRange: [-AIR, 0] });
  const fold = useMemo<Fold>(
    () => ({
      unfold: () => setFolded(false),
      onScroll({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) {
        // What fits without the picture would jump back to its top, and bring the picture back.
        const isLong = contentSize.height - layoutMeasurement.height > GIFT_HEIGHT + START;
        setFolded((was) => (was ? contentOffset.y > 0 : isLong && contentOffset.y > START));
      },
    }),
    [],
  );
  return (
    <Folding.Provider value={fold}>
      <Animated.View style={{ height, marginBottom, overflow: 'hidden' }}>
        <GiftCard {...card} />
      </Animated.View>
      {children}
    </Folding.Provider>
  );
}
