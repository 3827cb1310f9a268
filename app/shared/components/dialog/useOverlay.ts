import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeDriver } from '@/platform/animation';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { overlayGone } from './openOverlay';
import { setForceCloseModal, type ForceClose } from '@/store/overlays/ModalSlice';
import { elapsed } from '@/utils/elapsed';

const DURATION = 250;

/**
 * The life of a dialog: it opens unless its flag keeps it closed, closes at once when the flag turns true, and
 * gives the other overlays' flags back each time it has gone.
 */
export function useOverlay(
  ref: object,
  flag: keyof ForceClose,
  clears: readonly (keyof ForceClose)[],
  onOpened: () => void,
  onGone: () => void = () => {},
) {
  const dispatch = useAppDispatch();
  const forced = useAppSelector((state) => state.modal.forceClose[flag]);
  const [visible, setVisible] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const latest = useRef(forced);
  latest.current = forced;

  const opened = useEffectEvent(onOpened);
  const lastGone = useRef(onGone);
  lastGone.current = onGone;
  /** The dialog has closed, or won't open after all. */
  const gone = useCallback(() => {
    overlayGone(ref);
    lastGone.current();
  }, [ref]);
  const freeOthers = useCallback(
    () => dispatch(setForceCloseModal(Object.fromEntries(clears.map((key) => [key, false])))),
    [clears, dispatch],
  );
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef(visible);
  shown.current = visible;
  /** The closing run. The card is gone by then, and an animation without a view would end at once. */
  const closing = useRef<{ since: number; end: () => void } | null>(null);

  if (visible && forced) setVisible(false);

  useEffect(() => {
    if (!visible) {
      freeOthers();
      gone();
      return;
    }
    const zoom = Animated.timing(progress, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: nativeDriver,
    });
    zoom.start(({ finished }) => finished && opened());
    return () => zoom.stop();
  }, [visible, freeOthers, gone, progress]);

  useEffect(() => () => overlayGone(ref), [ref]);

  return {
    visible,
    /** Opens on the next turn, unless the flag is up by then. */
    open: useCallback(() => {
      clearTimeout(opening.current);
      opening.current = setTimeout(() => {
        opening.current = undefined;
        if (latest.current) return gone();
        if (!shown.current) {
          // An opening that cuts the closing run short goes on from where that is.
          const since = closing.current?.since ?? 0;
          progress.setValue(Math.max(0, 1 - (elapsed() - since) / DURATION));
        }
        closing.current?.end();
        setVisible(true);
      });
    }, [gone, progress]),
    /** `dismissed` runs when the closing has ended or another opening cuts it short. */
    close: useCallback(
      (dismissed?: () => void) => {
        const isOpening = opening.current !== undefined;
        clearTimeout(opening.current);
        opening.current = undefined;
        closing.current?.end();
        // Taken back in the moment in which it opens: nothing will be seen to go.
        if (isOpening && !shown.current) {
          freeOthers();
          gone();
        }
        setVisible(false);
        const end = () => {
          clearTimeout(timer);
          closing.current = null;
          dismissed?.();
        };
        const timer = setTimeout(end, DURATION);
        closing.current = { since: elapsed(), end };
      },
      [freeOthers, gone],
    ),
    cardStyle: {
      opacity: progress.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 1, 1] }),
      transform: [{ scale: progress.interpolate({ inputRange: [0, 1], outputRange: [1.2, 1] }) }],
    },
  };
}
