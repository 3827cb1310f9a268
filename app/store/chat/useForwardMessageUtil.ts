import { useCallback } from 'react';
import { useAppDispatch } from '@/store/hooks';
import { forwardMessage, type Forwarded } from './sending';

/** Gives the function that passes a message on, also when its screen has been closed by then. */
export function useForwardMessageUtil() {
  const dispatch = useAppDispatch();
  return useCallback(
    (message: Forwarded, onDone?: () => void) => dispatch(forwardMessage(message, onDone)),
    [dispatch],
  );
}
