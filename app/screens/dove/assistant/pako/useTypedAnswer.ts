import { useEffect, useState } from 'react';
import { answer } from '@/store/pakoAI/answer';

/** How many characters appear in a step, and the least time between two steps (ms). */
const STEP = 13;
const PAUSE = 150;

/** Where a text may end: never within a sign that takes two characters. */
const endAfter = (text: string, at: number) => (/[\uD800-\uDBFF]/.test(text[at - 1] ?? '') ? at + 1 : at);

/** The answer types itself out, however fast its pieces arrive. */
export function useTypedAnswer(state: string) {
  const [shown, setShown] = useState('');
  useEffect(() => {
    if (state === 'idle') setShown('');
    if (state !== 'streaming') return undefined;
    let last = 0;
    let frame = 0;
    const type = (now: number) => {
      frame = requestAnimationFrame(type);
      if (now - last < PAUSE) return;
      last = now;
      const text = answer.text();
      setShown((was) => (was.length >= text.length ? was : text.slice(0, endAfter(text, was.length + STEP))));
    };
    frame = requestAnimationFrame(type);
    return () => cancelAnimationFrame(frame);
  }, [state]);
  return shown;
}
