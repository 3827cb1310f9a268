import { useState } from 'react';
import { useWhileInView } from '@/hooks/useWhileInView';
import { useDoveConfig, useMyPako } from '@/store/dove/selectors';
import { useTalk } from '@/store/dove/useTalk';
import { overBuiltIn } from '@/utils/overBuiltIn';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';

const BUILT_IN = {
  wantToPlayText: 'Chơi thôi nào🏃🏻\u200D♂\uFE0F',
  hungryText: '༼ つ ◕_◕ ༽つ🍰🍔🍕',
  eatingText: '(っ˘ڡ˘ς)',
  sleepyText: '🥱🛏\uFE0F💤',
  sleepingText: '😴',
  fullText: 'No rùi á 😗',
};
const WIDE_AWAKE = 'Tỉnh ngủ rùi 😎';
const DAY = 24 * 3600;

const twoDigits = (n: number) => String(n).padStart(2, '0');
const clock = (seconds: number) => {
  const left = seconds % DAY;
  return [left / 3600, (left / 60) % 60, left % 60].map((part) => twoDigits(Math.floor(part))).join(':');
};

/** How long the mascot will still sleep, told every second while somebody looks. */
function useSleepCountdown() {
  const { SLEEP_STATUS, wakeAt } = useMyPako();
  const [text, setText] = useState('');

  useWhileInView(() => {
    if (SLEEP_STATUS === 'AWAKE') setText('');
    if (SLEEP_STATUS !== 'SLEEPING') return;
    const timer = setInterval(() => {
      const wake = readDate(wakeAt);
      const left = wake ? Math.trunc((Number(wake) - serverNow()) / 1000) : -1;
      if (left >= 0) setText(`😴 ${clock(left)}`);
    }, 1000);
    return () => clearInterval(timer);
  }, [SLEEP_STATUS, wakeAt]);

  return text;
}

/** What the mascot says; nothing hides its bubble. */
export function useBubbleText({ showAwakeTalk = false, showFullTalk = false }) {
  const config = useDoveConfig() as Partial<typeof BUILT_IN>;
  const { SLEEP_STATUS, FEED_STATUS } = useMyPako();
  const talk = useTalk();
  const countdown = useSleepCountdown();
  const say = (key: keyof typeof BUILT_IN) => overBuiltIn(BUILT_IN[key], config?.[key]);

  if (SLEEP_STATUS === 'SLEEPY') return say('sleepyText');
  if (SLEEP_STATUS === 'SLEEPING') return countdown || say('sleepingText');
  if (showFullTalk) return say('fullText');
  if (showAwakeTalk) return WIDE_AWAKE;
  if (FEED_STATUS === 'HUNGRY') return say('hungryText');
  if (FEED_STATUS === 'EATING') return say('eatingText');
  return talk || say('wantToPlayText');
}
