import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { device } from '@/platform/device';
import { isValidNumber } from '@/utils/isValidNumber';
import { sleep } from '@/utils/sleep';
import { useWhileInView } from '@/hooks/useWhileInView';

const FADE = 250;
const STAY = 4000;
const STEPS = device.os === 'ios' ? 12 : 4;

/** A balance that tells its changes: a label shows the difference, then the number runs to its new value. */
export function useCounter(balance: number | undefined) {
  const [shown, setShown] = useState(balance);
  const [diff, setDiff] = useState(0);
  const [label] = useState(() => new Animated.Value(0));
  /** Counts what is told: a newer balance, or the end of the screen, overtakes it. */
  const run = useRef(0);
  /** The balance that the user has heard of. What the number runs through on its way to it is none. */
  const told = useRef(balance);
  useEffect(
    () => () => {
      run.current++;
    },
    [],
  );

  const isLabelled = useRef(false);
  const fade = (toValue: 0 | 1) => {
    // Where it is already there, the buttons would be drawn for nothing in each frame.
    if (isLabelled.current === Boolean(toValue)) return;
    isLabelled.current = Boolean(toValue);
    Animated.timing(label, { toValue, duration: FADE, useNativeDriver: nativeDriver }).start();
  };

  const announce = async (from: number, to: number) => {
    const mine = run.current;
    const isCurrent = () => mine === run.current;
    setDiff(to - from);
    fade(1);
    await sleep(STAY);
    if (!isCurrent()) return;
    told.current = to;
    fade(0);
    for (let step = 1; step < STEPS && isCurrent(); step++) {
      setShown(from + ((to - from) * step) / STEPS);
      await sleep(1);
    }
    if (isCurrent()) setShown(to);
  };

  useWhileInView(() => {
    run.current++;
    const from = told.current;
    if (from !== balance && isValidNumber(from) && isValidNumber(balance)) {
      setShown(from);
      void announce(Number(from), Number(balance));
      return;
    }
    fade(0);
    told.current = balance;
    setShown(balance);
  }, [balance]);

  return useMemo(() => ({ shown, diff, label }), [shown, diff, label]);
}
export type Counter = ReturnType<typeof useCounter>;
