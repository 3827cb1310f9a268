import { useSyncExternalStore } from 'react';
import { localDay } from '@/utils/localDay';

const CHECK = 30_000;

const today = () => localDay(new Date());

const subscribe = (listener: () => void) => {
  const timer = setInterval(listener, CHECK);
  return () => clearInterval(timer);
};

/** The local date, "YYYY-MM-DD"; its callers draw again when a new day has begun. */
export const useToday = () => useSyncExternalStore(subscribe, today);
