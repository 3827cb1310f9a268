import { useSyncExternalStore } from 'react';

const CHECK = 30_000;

const today = () => new Date().toLocaleDateString('sv');

const subscribe = (listener: () => void) => {
  const timer = setInterval(listener, CHECK);
  return () => clearInterval(timer);
};

/** The local date, "YYYY-MM-DD"; its callers draw again when a new day has begun. */
export const useToday = () => useSyncExternalStore(subscribe, today);
