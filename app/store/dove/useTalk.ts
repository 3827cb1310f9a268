import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { DoveApi, DoveUtils } from '@/services/api/DoveApi';
import { isSuccess } from '@/services/http/isSuccess';
import { useLogged } from '@/store/account/selectors';
import { useHungryTalk, useMyPako, useSleepyTalk } from './selectors';

const EVERY = 5;

/** What the mascot says; nothing when it has nothing to say. */
export function useTalk(): string | undefined {
  const logged = useLogged();
  const { SLEEP_STATUS, FEED_STATUS, costume, levelCode } = useMyPako();
  const [talk, setTalk] = useState('');
  const countdown = useRef(EVERY);
  const hungry = useHungryTalk();
  const sleepy = useSleepyTalk();

  const count = useEffectEvent((isHere: () => boolean) => {
    if (!logged) return;
    if (countdown.current-- > 0) return;
    countdown.current = EVERY;
    void DoveApi.getRandomTalk().then((reply) => {
      if (isHere() && isSuccess(reply)) setTalk(String(reply.data ?? ''));
    });
  });
  useFocusEffect(
    useCallback(() => {
      let here = true;
      // This is an effect, too: it runs when the screen comes into view.
      // oxlint-disable-next-line react-hooks/rules-of-hooks
      count(() => here);
      return () => {
        here = false;
      };
    }, []),
  );

  if (!logged) return undefined;
  if (SLEEP_STATUS === 'SLEEPY') return sleepy;
  if (SLEEP_STATUS === 'SLEEPING') return '💤😴';
  if (FEED_STATUS === 'HUNGRY') return hungry;
  if (FEED_STATUS === 'EATING') return undefined;
  const { maxLevelCode } = costume ?? {};
  if (maxLevelCode && DoveUtils.compareLevelCode(maxLevelCode, levelCode) < 0) return 'Bộ hơi chật rồi nha';
  return talk;
}
