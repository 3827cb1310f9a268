import { useEffect, useRef } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';

/** Runs when the user returns to a screen or tab, not when they first see it. */
export function useComeback(isFocused: boolean, work: () => void) {
  const run = useEffectEvent(work);
  const wasFocused = useRef(isFocused);
  useEffect(() => {
    if (isFocused && !wasFocused.current) run();
    wasFocused.current = isFocused;
  }, [isFocused]);
}
