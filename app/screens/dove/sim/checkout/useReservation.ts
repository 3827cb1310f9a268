import { useEffect, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useAppSelector } from '@/store/hooks';
import { serverNow } from '@/utils/serverTime';
import { PATIENCE } from './PayBar';

/**
 * How long the cart's numbers wait for the order: ten minutes, however long the shop keeps them. `onBegin`: a reservation
 * begins, and wants to be agreed to anew.
 */
export function useReservation(isOrdered: boolean, onBegin: () => void) {
  const endOfTime = useAppSelector(({ subscriber }) => subscriber.endOfTime);
  const [deadline, setDeadline] = useState<number | null>(null);
  const [isExpired, setExpired] = useState(false);
  const begin = useEffectEvent(onBegin);

  useEffect(() => {
    setExpired(false);
    if (isOrdered) return setDeadline(null);
    setDeadline(serverNow() + PATIENCE * 1000);
    begin();
  }, [endOfTime, isOrdered]);

  return { deadline, isExpired, expire: () => setExpired(true) };
}
