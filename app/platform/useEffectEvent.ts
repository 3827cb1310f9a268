import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * React's own one, as it is meant: what lasting effects, timers and listeners call runs the function of the latest
 * picture, and is no dependency. Up to 19.2.3 React's keeps its first function for ever within `memo` and `forwardRef`,
 * and no hook knows in which component it will run.
 */
export function useEffectEvent<Work extends (...given: never[]) => unknown>(work: Work): Work {
  const latest = useRef(work);
  // Before any other effect of this picture, and never for one that is thrown away.
  useInsertionEffect(() => {
    latest.current = work;
  });
  return useCallback((...given: never[]) => latest.current(...given), []) as Work;
}
