import LottieView from 'lottie-react-native';
import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import type { LottieProps } from './types';

export default function Lottie({ source, autoPlay = false, loop = true, ...more }: LottieProps) {
  const [rests, setRests] = useState(false);
  useEffect(() => {
    let current = true;
    if (loop) void AccessibilityInfo.isReduceMotionEnabled().then((on) => current && setRests(on));
    return () => {
      current = false;
    };
  }, [loop]);
  // The player reads `autoPlay` only when it begins.
  return (
    <LottieView
      key={String(rests)}
      source={source as never}
      autoPlay={autoPlay && !rests}
      loop={loop}
      {...more}
    />
  );
}
