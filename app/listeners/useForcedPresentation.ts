import { useEffect } from 'react';
import { switchPresentation } from '@/navigation/switchPresentation';
import { useDoveVersion, useInReview, useSwitch } from '@/store/app/selectors';

/** The server may take everybody to one of the two presentations; the user logs in again there. */
export function useForcedPresentation(started: boolean) {
  const gamified = useDoveVersion();
  const inReview = useInReview();
  const toGame = useSwitch('forceDoveVersion') && !inReview;
  const toClassic = useSwitch('forceOriginVersion') && !toGame;

  useEffect(() => {
    if (!started || !(gamified ? toClassic : toGame)) return;
    switchPresentation(toGame, 'ended');
  }, [started, gamified, toGame, toClassic]);
}
