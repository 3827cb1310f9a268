import { useEffect, useRef, useState } from 'react';
import { useLasting } from '@/hooks/useLasting';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { tellFailure } from '@/services/http/tellFailure';
import {
  emptyPicture,
  showDoveNotificationDialog,
  showDoveSleepingDialog,
} from '@/shared/components/dialog/dialogs';
import { hasBegun } from '@/store/dove/begunMissions';
import { isMissionDone } from '@/store/dove/isMissionDone';
import { thunkCompleteMission, thunkFeed, thunkSleep } from '@/store/dove/operations';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { whenKnown } from '@/store/known/whenKnown';
import { useInReview } from '@/store/app/selectors';
import { useFeedConfig, useMyPako, useSleepConfig } from '@/store/dove/selectors';
import type { PakoProfile } from '@/store/dove/DoveSlice';
import { sleep } from '@/utils/sleep';
import { VirtualCurrencyCoinSpent } from '@/utils/virtualCurrency';

const STAY = 3000;
/** How long a lost answer is looked into before the user hears of it (ms). */
const PATIENCE = 3000;
const FEED_MISSION = 'FEED_PAKO_JOURNEY';

const tellTooPoor = () =>
  showDoveNotificationDialog({
    title: t('failed'),
    message: emptyPicture(t('Not enough coins')),
    confirmText: t('Close'),
    dismissable: false,
  });

/** True for three seconds after each call. */
function useMoment() {
  const [on, setOn] = useState(false);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    const running = timers.current;
    return () => running.forEach(clearTimeout);
  }, []);
  const start = () => {
    setOn(true);
    timers.current.add(setTimeout(() => setOn(false), STAY));
  };
  return [on, start] as const;
}

/** What the four care tiles do. The mascot is fed only when hungry, and put to bed only when sleepy. */
export function useMascotCare(coin: number | undefined) {
  const dispatch = useAppDispatch();
  const inReview = useInReview();
  const { SLEEP_STATUS, FEED_STATUS } = useMyPako();
  const feedConfig = useFeedConfig();
  const sleepConfig = useSleepConfig();
  const later = useLaterMove();
  const [showAwakeTalk, sayAwake] = useMoment();
  const [showFullTalk, sayFull] = useMoment();
  const running = useRef(new Set<string>());
  /** Nobody knows yet whether the last meal reached the server. */
  const isMealOpen = useRef(false);
  const awake = SLEEP_STATUS === 'AWAKE';

  const afford = (price: unknown) => !(Number(coin ?? 0) < Number(price));

  const lookAtHim = () =>
    dispatch(thunkGetDoveUser())
      .unwrap()
      .then(
        ({ data }) => data,
        () => null,
      );

  /** Whether the mascot has been cared for. Where he hasn't, the state has put things right by then. */
  const isDone = async (name: 'feed' | 'sleep', work: Promise<unknown>) => {
    try {
      await work;
      return true;
    } catch (refusal) {
      // An operation that a logout cut short has a name and no reply.
      const reply = refusal as ApiResponse<unknown, { name: string; user: PakoProfile }>;
      const isLost = reply.answered === false;
      // A lost answer says nothing: he himself shows what has become of it. A refusal may mean that it is done, too,
      // when the phone had sent the request twice on a bad line.
      const pako = isLost ? await Promise.race([lookAtHim(), sleep(PATIENCE)]) : reply.user;
      if (name === 'feed' ? pako?.FEED_STATUS === 'FULL' : pako?.SLEEP_STATUS === 'SLEEPING') return true;
      if (name === 'feed') isMealOpen.current = isLost;
      if (!reply.name) tellFailure(reply);
      return false;
    }
  };

  /** Spends coins on the mascot, once for each care that is under way. */
  const care = (name: 'feed' | 'sleep', price: number | undefined, work: () => Promise<unknown>) =>
    NavigatorUtil.checkLoggedUser(async () => {
      if (running.current.has(name)) return;
      if (!afford(price)) return tellTooPoor();
      running.current.add(name);
      if (name === 'feed') isMealOpen.current = false;
      const done = await isDone(name, work());
      running.current.delete(name);
      if (!done) return;
      VirtualCurrencyCoinSpent(Number(price), 'Pako');
      if (name === 'feed') completeMission();
    });

  /** The journey may have sent the user here to feed him. Its reward waits until the home is in view again. */
  const completeMission = () => {
    const dove = dispatch((_, getState) => getState().dove);
    const mission = dove.missions?.find(({ missionAction }) => missionAction === FEED_MISSION);
    if (!hasBegun(dove, FEED_MISSION) || !mission) return;
    void dispatch(thunkCompleteMission({ missionId: mission.missionId }));
    later(() => {
      if (isMissionDone(store.getState().dove, FEED_MISSION))
        NavigatorUtil.navigate('DoveCompleteMissionScreen', { missionAction: FEED_MISSION, isClaimed: true });
    });
  };
  // Where nobody could be asked, the meal counts as soon as the server shows him full.
  const settleMeal = useEffectEvent(() => {
    if (FEED_STATUS !== 'FULL' || !isMealOpen.current) return;
    isMealOpen.current = false;
    completeMission();
  });
  useEffect(() => settleMeal(), [FEED_STATUS]);

  /** Until he is known nobody can say what he needs: who presses then sees that it is being asked for. */
  const lookFirst = () => void whenKnown(thunkGetDoveUser);

  const acts = useLasting({
    feed() {
      if (coin === undefined) lookFirst();
      else if (!awake) showDoveSleepingDialog(SLEEP_STATUS);
      else if (FEED_STATUS !== 'HUNGRY') sayFull();
      else {
        const { priceByCoin, eatDurationInSeconds } = feedConfig ?? {};
        const meal = { coin: priceByCoin, eatDurationInSeconds };
        care('feed', priceByCoin, () => dispatch(thunkFeed(meal)).unwrap());
      }
    },
    sleep() {
      if (coin === undefined) lookFirst();
      else if (SLEEP_STATUS === 'SLEEPY') {
        const { priceByCoin, sleepTimeInSeconds, wakeTimeInSeconds } = sleepConfig ?? {};
        const night = { coin: priceByCoin, sleepTimeInSeconds, wakeTimeInSeconds };
        care('sleep', priceByCoin, () => dispatch(thunkSleep(night)).unwrap());
      } else if (awake) sayAwake();
    },
    wardrobe() {
      if (awake) NavigatorUtil.navigate('DoveClosetScreen');
      else showDoveSleepingDialog(SLEEP_STATUS);
    },
    play() {
      if (awake) NavigatorUtil.navigate(inReview ? 'DoveDailyMissionScreen' : 'DoveListMiniAppScreen');
      else showDoveSleepingDialog(SLEEP_STATUS);
    },
  });
  const prices = { feedPrice: feedConfig?.priceByCoin, sleepPrice: sleepConfig?.priceByCoin };
  return { showAwakeTalk, showFullTalk, tiles: { ...prices, ...acts } };
}
export type MascotTiles = ReturnType<typeof useMascotCare>['tiles'];
