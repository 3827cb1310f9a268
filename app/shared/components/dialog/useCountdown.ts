import { useCallback, useEffect, useRef, useState } from 'react';

/** Seconds that run down to 0; starting it again replaces the run before. */
export function useCountdown() {
  const [left, setLeft] = useState(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = useCallback(() => clearInterval(timer.current), []);

  const start = useCallback(
    (seconds: number) => {
      stop();
      setLeft(seconds);
      const end = Date.now() + seconds * 1000;
      // Read off the clock: a phone that sleeps in between must not stretch the code's life.
      timer.current = setInterval(() => {
        const now = Math.max(0, Math.round((end - Date.now()) / 1000));
        setLeft(now);
        if (!now) stop();
      }, 1000);
    },
    [stop],
  );

  useEffect(() => stop, [stop]);
  return { left, start };
}
