import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setForceCloseModal, type ForceClose } from '@/store/overlays/ModalSlice';

const DURATION = 250;

/**
 * The life of a dialog: it opens unless its flag keeps it closed, closes at once when the flag turns true, and
 * gives the other overlays' flags back each time it has gone.
 */
export function useOverlay(
  flag: keyof ForceClose,
  clears: readonly (keyof ForceClose)[],
  onOpened: () => void,
) {
  const dispatch = useAppDispatch();
  const forced = useAppSelector((state) => state.modal.forceClose[flag]);
  const [visible, setVisible] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const latest = useRef(forced);
  latest.current = forced;

  const opened = useEffectEvent(onOpened);
  const run = useCallback(
    (toValue: 0 | 1, done?: () => void) =>
      Animated.timing(progress, {
        toValue,
        duration: DURATION,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: nativeDriver,
      }).start(() => done?.()),
    [progress],
  );

  if (visible && forced) setVisible(false);

  useEffect(() => {
    if (!visible) {
      dispatch(setForceCloseModal(Object.fromEntries(clears.map((key) => [key, false]))));
      return;
    }
    let here = true;
    run(1, () => here && opened());
    return () => {
      here = false;
    };
  }, [visible, clears, dispatch, run]);

  return {
    visible,
    /** Opens on the next turn, unless the flag is up by then. */
    open: useCallback(() => void setTimeout(() => !latest.current && setVisible(true)), []),
    /** `dismissed` runs when the closing has ended or another opening cuts it short. */
    close: useCallback(
      (dismissed?: () => void) => {
        setVisible(false);
        run(0, dismissed);
      },
      [run],
    ),
    cardStyle: {
      opacity: progress.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 1, 1] }),
      transform: [{ scale: progress.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] }) }],
    },
  };
}
