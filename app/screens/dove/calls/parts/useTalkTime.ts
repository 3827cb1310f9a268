import { useEffect, useRef, useState } from 'react';

/** Whole seconds since the talk began, by the clock: it also runs while the app is behind others. */
export function useTalkTime(isTalking: boolean) {
  const start = useRef(0);
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    if (!isTalking) return undefined;
    start.current ||= Date.now();
    const timer = setInterval(() => setSeconds(Math.floor((Date.now() - start.current) / 1000)), 1000);
    return () => clearInterval(timer);
  }, [isTalking]);
  return seconds;
}
