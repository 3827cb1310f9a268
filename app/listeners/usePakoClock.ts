import { useEffect } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { updateFeedStatus, updateSleepStatus } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { useMyPako, useSleepConfig } from '@/store/dove/selectors';
import { readDate } from '@/utils/readDate';
import { useAppState } from '@/hooks/useAppState';
import { serverNow } from '@/utils/serverTime';

const FEED_CHECK = 3000;
const SLEEP_CHECK = 1000;

/** A deadline that is missing or unreadable never comes. */
const isOver = (deadline: unknown) => {
  const time = readDate(deadline);
  return Boolean(time) && serverNow() >= Number(time);
};

/** The mascot grows hungry and sleepy by itself; only the user feeds it and puts it to bed. */
export function usePakoClock() {
  const dispatch = useAppDispatch();
  const { userId, requireFeedAt, FEED_STATUS, requireSleepAt, SLEEP_STATUS, wakeAt } = useMyPako();
  const sleepConfig = useSleepConfig();
  const runs = useAppState() === 'active' && Boolean(userId);

  const checkHunger = useEffectEvent(() => {
    if (FEED_STATUS === 'FULL' && isOver(requireFeedAt)) dispatch(updateFeedStatus());
  });
  const checkSleep = useEffectEvent(() => {
    const due =
      (SLEEP_STATUS === 'AWAKE' && isOver(requireSleepAt)) || (SLEEP_STATUS === 'SLEEPING' && isOver(wakeAt));
    if (due) dispatch(updateSleepStatus(sleepConfig));
  });

  useEffect(() => {
    if (!runs) return undefined;
    // The app may have been away for hours.
    checkHunger();
    checkSleep();
    const timers = [setInterval(checkHunger, FEED_CHECK), setInterval(checkSleep, SLEEP_CHECK)];
    return () => timers.forEach(clearInterval);
  }, [runs]);
}
