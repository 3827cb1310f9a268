import { useMemo, useRef, useState } from 'react';
import { Animated, PanResponder } from 'react-native';
import { nativeDriver } from '@/platform/animation';

/** A finger that moves farther than this drags instead of pressing; where there is nothing to press, less is enough. */
const OFF_CONTROL = 25;
const FREE = 10;
/** By then a browser has reported the press that ends a drag (ms). */
const LATE_PRESS = 100;

export interface Offset {
  x: number;
  y: number;
}

/**
 * Something that floats over a screen and can be moved aside. `restOf` says where a release leaves it: from the
 * finger's place on the screen and from where the thing has been dragged to.
 */
export function useDrag(restOf: (x: number, y: number, dragged: Offset) => Offset) {
  const [place] = useState(() => new Animated.ValueXY());
  const start = useRef<Offset>({ x: 0, y: 0 });
  const isPressed = useRef(false);
  /** Browsers report a press also after the thing has been dragged along under the mouse. */
  const wasDragged = useRef(false);

  const responder = useMemo(() => {
    const far = (distance: number, { dx, dy }: { dx: number; dy: number }) =>
      Math.abs(dx) > distance || Math.abs(dy) > distance;
    const settle = (x: number, y: number, dx: number, dy: number) => {
      setTimeout(() => (wasDragged.current = false), LATE_PRESS);
      start.current = restOf(x, y, { x: start.current.x + dx, y: start.current.y + dy });
      Animated.spring(place, { toValue: start.current, useNativeDriver: nativeDriver }).start();
    };
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, gesture) => far(OFF_CONTROL, gesture),
      onMoveShouldSetPanResponder: (_, gesture) => !isPressed.current && far(FREE, gesture),
      // It may still be on its way to where the last release sent it.
      onPanResponderGrant: () => {
        wasDragged.current = true;
        place.stopAnimation((value) => (start.current = value));
      },
      onPanResponderMove: (_, { dx, dy }) =>
        place.setValue({ x: start.current.x + dx, y: start.current.y + dy }),
      onPanResponderRelease: (_, { moveX, moveY, dx, dy }) => settle(moveX, moveY, dx, dy),
      onPanResponderTerminate: (_, { moveX, moveY, dx, dy }) => settle(moveX, moveY, dx, dy),
    });
  }, [place, restOf]);

  return {
    style: { transform: place.getTranslateTransform() },
    handlers: responder.panHandlers,
    /** For the controls on it. */
    control: {
      onPressIn: () => void (isPressed.current = true),
      onPressOut: () => void (isPressed.current = false),
    },
    /** Their `onPress`: nothing happens at the end of a drag. */
    unlessDragged: (press: () => void) => () => {
      if (!wasDragged.current) press();
    },
  };
}
