import { useEffect, useReducer } from 'react';
import { AppState } from 'react-native';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { serverNow } from '@/utils/serverTime';

const SECOND = 1000;

const secondsTo = (deadline: number | null | undefined) =>
  deadline ? Math.max(0, Math.ceil((deadline - serverNow()) / SECOND)) : 0;

/**
 * The whole seconds until a deadline (in the clock's milliseconds); 0 without one. They are read off the clock, so
 * an hour in the background counts as an hour. `onEnd` is called once for each deadline.
 */
export function useCountdown(deadline: number | null | undefined, onEnd?: () => void): number {
  // Each look at the clock is drawn: the deadline may have passed since the last drawing.
  const [, draw] = useReducer((looks: number) => looks + 1, 0);
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    if (!deadline) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const tick = () => {
      clearTimeout(timer);
      const left = deadline - serverNow();
      draw();
      if (left > 0) {
        // On the turn of the next second, so that no number is skipped or shown twice.
        timer = setTimeout(tick, left % SECOND || SECOND);
        return;
      }
      app.remove();
      end();
    };
    // Timers stand still in the background: the moment of the return decides.
    const app = AppState.addEventListener('change', (state) => state === 'active' && tick());
    tick();
    return () => {
      clearTimeout(timer);
      app.remove();
    };
  }, [deadline]);

  return secondsTo(deadline);
}
