import { useEffect, useRef, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { today } from '@/utils/vietnamTime';

const CHECK = 10_000;

/** Looks every few seconds, and at once when the app comes back: timers stand still in the background. */
export const watchTime = (listener: () => void) => {
  const timer = setInterval(listener, CHECK);
  const app = AppState.addEventListener('change', listener);
  return () => {
    clearInterval(timer);
    app.remove();
  };
};

/** The day in Vietnam, "YYYY-MM-DD"; its callers draw again when a new one has begun. */
export const useToday = () => useSyncExternalStore(watchTime, today);

/** Does what a new day asks for, when it begins while the caller is there. */
export function useNewDay(work: () => void) {
  const day = useToday();
  const known = useRef(day);
  const begin = useEffectEvent(work);
  useEffect(() => {
    if (known.current === day) return;
    known.current = day;
    begin();
  }, [day]);
}
