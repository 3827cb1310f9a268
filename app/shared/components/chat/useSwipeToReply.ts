import { useMemo, useRef, useState } from 'react';
import { Animated, Easing, PanResponder } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { haptics } from '@/platform/haptics';

/** From here on a release answers the message. */
const FAR = 50;
const FARTHEST = 150;
const CLAIM = 2;
const BACK = 100;
const PAUSE = 150;

/** A bubble that follows the finger toward the middle of the screen. `own` ones move left, all others right. */
export function useSwipeToReply(own: boolean, onSwipe: () => void) {
  const [offset] = useState(() => new Animated.Value(0));
  // The recogniser is made once and acts on the message as it is then.
  const latest = useRef({ own, onSwipe });
  latest.current = { own, onSwipe };

  const responder = useMemo(() => {
    const inward = (dx: number) => (latest.current.own ? -dx : dx);
    const back = () =>
      Animated.timing(offset, {
        toValue: 0,
        duration: BACK,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: nativeDriver,
      }).start();
    return PanResponder.create({
      // Also ahead of the bubble's own press; who moves up or down means the list.
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
        Math.abs(dx) > CLAIM && Math.abs(dx) > Math.abs(dy),
      onPanResponderMove: (_, { dx, vx }) => {
        const way = inward(dx);
        if (way <= 0) return;
        offset.setValue(Math.sign(dx) * Math.min(FARTHEST, way));
        // A fast finger jumps over the mark between two moves.
        if (way >= FAR && way - FAR <= 1 + 40 * Math.abs(vx)) haptics.impactHeavy();
      },
      onPanResponderRelease: (_, { dx }) => {
        if (inward(dx) > FAR) setTimeout(() => latest.current.onSwipe(), PAUSE);
        back();
      },
      onPanResponderTerminate: back,
    });
  }, [offset]);

  return { offset, handlers: responder.panHandlers };
}
