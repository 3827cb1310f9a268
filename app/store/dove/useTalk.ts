import { useRef, useState } from 'react';
import { useWhileOnTop } from '@/hooks/useWhileInView';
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

  useWhileOnTop(() => {
    if (!logged || countdown.current-- > 0) return undefined;
    countdown.current = EVERY;
    let isHere = true;
    void DoveApi.getRandomTalk().then((reply) => {
      if (isHere && isSuccess(reply)) setTalk(String(reply.data ?? ''));
    });
    return () => {
      isHere = false;
    };
  });

  if (!logged) return undefined;
  if (SLEEP_STATUS === 'SLEEPY') return sleepy;
  if (SLEEP_STATUS === 'SLEEPING') return '💤😴';
  if (FEED_STATUS === 'HUNGRY') return hungry;
  if (FEED_STATUS === 'EATING') return undefined;
  const { maxLevelCode } = costume ?? {};
  if (maxLevelCode && DoveUtils.compareLevelCode(maxLevelCode, levelCode) < 0) return 'Bộ hơi chật rồi nha';
  return talk;
}
