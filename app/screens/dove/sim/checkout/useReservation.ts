import { useEffect, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { useAppSelector } from '@/store/hooks';
import { isServerTimeKnown, serverNow } from '@/utils/serverTime';
import { toMillis } from '@/utils/toMillis';
import { holdAgain } from './holdAgain';
import { PATIENCE } from './PayBar';

/**
 * How long the cart's numbers wait for the order: each reservation has its own ten minutes, or as long as the shop keeps
 * the numbers. `onBegin`: a reservation begins, and wants to be agreed to anew.
 */
export function useReservation(isOrdered: boolean, onBegin: () => void) {
  const endOfTime = useAppSelector(({ subscriber }) => subscriber.endOfTime);
  /** The shop may keep the numbers until the same moment as before. */
  const [renewals, setRenewals] = useState(0);
  const [deadline, setDeadline] = useState<number | null>(null);
  const [isExpired, setExpired] = useState(false);
  const begin = useEffectEvent(onBegin);

  useEffect(() => {
    setExpired(false);
    if (isOrdered) return setDeadline(null);
    const patience = serverNow() + PATIENCE * 1000;
    // By a phone's clock that is wrong, numbers that have just been reserved would be lost already.
    setDeadline(Math.min(patience, (isServerTimeKnown() && toMillis(endOfTime)) || patience));
    begin();
  }, [endOfTime, isOrdered, renewals]);

  return {
    deadline,
    isExpired,
    expire: () => setExpired(true),
    async renew(from?: string) {
      if (await holdAgain(from)) setRenewals((n) => n + 1);
    },
  };
}
