import { useEffect, useRef, useState } from 'react';
import { elapsed } from '@/utils/elapsed';

/** Whole seconds since the talk began, measured: they also run while the app is behind others. */
export function useTalkTime(isTalking: boolean) {
  const start = useRef(0);
  const [seconds, setSeconds] = useState(0);
  useEffect(() => {
    if (!isTalking) return undefined;
    start.current ||= elapsed();
    const timer = setInterval(() => setSeconds(Math.floor((elapsed() - start.current) / 1000)), 1000);
    return () => clearInterval(timer);
  }, [isTalking]);
  return seconds;
}
