import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';

const OPEN = 1.5;
const RISE = 500;
const DROP = 100;
const H = Const.fullScreenHeight;

/** The sheet rises a little too far, settles, and only then does it get dark behind it. */
export function useSheetMotion(isShown: boolean) {
  const [value] = useState(() => new Animated.Value(0));
  const isClosing = useRef(false);

  useEffect(() => {
    if (isClosing.current) return;
    const motion = Animated.timing(value, {
      toValue: isShown ? OPEN : 0,
      duration: isShown ? RISE : DROP,
      useNativeDriver: nativeDriver,
    });
    motion.start();
    return () => motion.stop();
  }, [isShown, value]);

  /** Runs `then` once the sheet is gone, whatever is pressed meanwhile. */
  const close = useCallback(
    (then: () => void) => {
      if (isClosing.current) return;
      isClosing.current = true;
      Animated.timing(value, { toValue: 0, duration: DROP, useNativeDriver: nativeDriver }).start(then);
    },
    [value],
  );

  const along = (outputRange: number[]) => value.interpolate({ inputRange: [0, 1, OPEN], outputRange });
  return { close, dark: along([0, 0, 0.4]), fall: along([H, -50, 0]) };
}
