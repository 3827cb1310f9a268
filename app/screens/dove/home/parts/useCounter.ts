import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { device } from '@/platform/device';
import { isValidNumber } from '@/utils/isValidNumber';
import { sleep } from '@/utils/sleep';
import { useAppState } from '@/utils/useAppState';
import { isHomeInView } from './isHomeInView';

const FADE = 250;
const STAY = 4000;
const STEPS = device.os === 'ios' ? 12 : 4;

/** A balance that tells its changes: a label shows the difference, then the number runs to its new value. */
export function useCounter(balance: number | undefined) {
  const focused = useIsFocused();
  const active = useAppState() === 'active';
  const [shown, setShown] = useState(balance);
  const [diff, setDiff] = useState(0);
  const [label] = useState(() => new Animated.Value(0));
  const here = useRef(true);
  useEffect(() => {
    here.current = true;
    return () => {
      here.current = false;
    };
  }, []);

  const fade = (toValue: 0 | 1) =>
    Animated.timing(label, { toValue, duration: FADE, useNativeDriver: nativeDriver }).start();

  const announce = async (from: number, to: number) => {
    setDiff(to - from);
    fade(1);
    await sleep(STAY);
    if (!here.current) return;
    fade(0);
    for (let step = 1; step < STEPS && here.current; step++) {
      setShown(from + ((to - from) * step) / STEPS);
      await sleep(1);
    }
    if (here.current) setShown(to);
  };

  const follow = useEffectEvent(() => {
    if (!isHomeInView() || !focused || !active || shown === balance) return;
    if (isValidNumber(shown) && isValidNumber(balance)) void announce(Number(shown), Number(balance));
    else setShown(balance);
  });
  useEffect(() => follow(), [focused, active, balance]);

  return useMemo(() => ({ shown, diff, label }), [shown, diff, label]);
}
export type Counter = ReturnType<typeof useCounter>;
