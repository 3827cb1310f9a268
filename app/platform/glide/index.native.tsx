/*
 * Slides its children sideways with the native driver. The value starts at the first `to`, so
 * nothing moves on mount; a new `to` stops the running glide and goes on from there.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import type { GlideProps, TurnPages } from './types';

export function Glide({ to, duration, style, children }: GlideProps) {
  const [translateX] = useState(() => new Animated.Value(to));

  useEffect(() => {
    const glide = Animated.timing(translateX, { toValue: to, duration, useNativeDriver: true });
    glide.start();
    return () => glide.stop();
  }, [translateX, to, duration]);

  return <Animated.View style={[style, { transform: [{ translateX }] }]}>{children}</Animated.View>;
}

export const turnPages: TurnPages = (pages, x, animated) => pages?.scrollTo({ x, animated });
