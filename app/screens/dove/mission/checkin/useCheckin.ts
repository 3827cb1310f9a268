import { useMemo } from 'react';
import { useCountdown } from '@/hooks/useCountdown';
import { useDoveConfig } from '@/store/dove/selectors';
import { useAppSelector } from '@/store/hooks';
import { isValidNumber } from '@/utils/isValidNumber';
import { serverNow } from '@/utils/serverTime';
import { toMillis } from '@/utils/toMillis';

const HOUR = 3600_000;
export const ACTS = 3;

const isAhead = (moment: number | null) => moment !== null && serverNow() < moment;

/** A check-in: three acts, so many hours apart. */
export function useCheckin(
  list: 'checkinWatering' | 'checkinRoastTurkey' | 'checkinMakeBottery',
  hoursKey: 'timeDiffWatering' | 'timeDiffRoastTurkey',
) {
  const acts = useAppSelector((state) => state.dove[list]) ?? [];
  const given = useDoveConfig()?.[hoursKey];
  const apart = (isValidNumber(given) ? Number(given) : 1) * HOUR;
  const last = acts.at(-1);
  const ready = last ? toMillis(last.time) + apart : null;
  const left = useCountdown(ready);
  // Only another act or another pause changes this, not the time that passes on the screen.
  const lockedAtFirst = useMemo(() => isAhead(ready), [ready]);

  return {
    /** How many were done, three at the most. */
    done: Math.min(ACTS, acts.length),
    /** Whole seconds until the latest act has had its time; 0 only when it has, or before the first one. */
    left,
    /** 1 just after an act, 0 when its time is over. */
    part: apart > 0 ? Math.min(1, (left * 1000) / apart) : 0,
    lockedAtFirst,
  };
}
