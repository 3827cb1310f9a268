import { useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';

/** How flat he makes himself, and how long that takes him in ms. */
const FLINCH: [flat: number, time: number][] = [
  [0.1, 70],
  [-0.05, 120],
  [0.02, 110],
  [0, 90],
];

/** The mascot feels a touch: he ducks and comes up again. `style` goes to what he is drawn in. */
export function useFlinch() {
  const still = useReducedMotion();
  const [flat] = useState(() => new Animated.Value(0));
  const [style] = useState(() => {
    const scale = (most: number) =>
      flat.interpolate({ inputRange: [-1, 1], outputRange: [1 - most, 1 + most] });
    return { transformOrigin: 'bottom', transform: [{ scaleX: scale(0.7) }, { scaleY: scale(-1) }] };
  });
  const flinch = () => {
    haptics.impactLight();
    if (still) return;
    Animated.sequence(
      FLINCH.map(([toValue, duration]) =>
        Animated.timing(flat, {
          toValue,
          duration,
          easing: Easing.out(Easing.quad),
          useNativeDriver: nativeDriver,
        }),
      ),
    ).start();
  };
  return { style, flinch };
}
