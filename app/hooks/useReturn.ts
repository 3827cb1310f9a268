import { useEffect, useEffectEvent, useRef } from 'react';
import { useInView } from './useInView';

/** Runs when the user comes back to the screen around, from another one or from outside of the app. */
export function useReturn(work: () => void) {
  const inView = useInView();
  const wasSeen = useRef(false);
  const run = useEffectEvent(work);
  useEffect(() => {
    if (!inView) return;
    if (wasSeen.current) run();
    wasSeen.current = true;
  }, [inView]);
}
