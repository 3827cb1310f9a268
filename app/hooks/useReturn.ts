import { useRef } from 'react';
import { useWhileHere } from './useWhileInView';

/**
 * Runs when the user comes back to the screen around, from another one or from outside of the app. Nothing is drawn
 * for it: most screens hold several, and would be drawn anew whenever they are left.
 */
export function useReturn(work: () => void) {
  const wasSeen = useRef(false);
  useWhileHere(() => {
    if (wasSeen.current) work();
    wasSeen.current = true;
  });
}
