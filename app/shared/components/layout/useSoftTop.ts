import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { softTop } from '@/platform/softTop';

/** For a list over a picture, which has no one colour to lay over its edge: what scrolls out fades. Props of the list. */
export function useSoftTop() {
  const [isPast, setPast] = useState(false);
  return {
    style: softTop(20, isPast),
    scrollEventThrottle: 32,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setPast(nativeEvent.contentOffset.y > 2),
  };
}
