import { useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/**
 * What gives way to a question, one after the other: the sum of points with Pako, then sizes. When that of the words is
 * small, too, nothing is left to give, and the page scrolls.
 */
const ORDER = ['sum', 'helps', 'answers', 'words', 'page'] as const;
/** How many of them make room, up to the answers. */
const ANSWERS = 3;

/** Heights of the room between a quiz's head and its foot, and of those who share it. */
interface Heights {
  room: number;
  sum: number;
  /** At their full size. */
  helps: number;
  /** The question, its time and its answers. */
  page: number;
}

/** Between the helps and the board: its tags stand there, and Pako looks over its edge. */
export const TAGS = 24;
export const PAKO = 56;
export const SMALL_HELPS = 44;

/** How many give way to a question whose answers have their full size. */
function givenTo({ room, sum, helps, page }: Heights) {
  const free = room - page;
  if (free >= sum + helps + PAKO) return 0;
  if (free >= helps + TAGS) return 1;
  return free >= SMALL_HELPS + TAGS ? 2 : ANSWERS;
}

/**
 * Words and answers stand whole while the time runs: this tells who makes room for them. What stands above a question
 * stays as it was until the new one has been measured.
 */
export function useQuizRoom(question: string) {
  const heights = useRef<Heights>({ room: 0, sum: 0, helps: 0, page: 0 });
  const [fit, setFit] = useState({ question, given: 0 });
  const isMeasured = fit.question === question;
  const isTight = isMeasured && fit.given >= ANSWERS;

  const measure = (part: keyof Heights) => (event: LayoutChangeEvent) => {
    const all = heights.current;
    const { height } = event.nativeEvent.layout;
    // Browsers give what lies below another screen no height. Small helps don't tell how high they were.
    if (!height || (part === 'helps' && fit.given > 1)) return;
    all[part] = height;
    // Until its own page has been drawn, the height is that of the question before.
    if (!all.room || !all.page || (!isMeasured && part !== 'page')) return;
    let given = isTight ? fit.given : givenTo(all);
    // Whether a smaller size was enough shows only once it is drawn.
    const lacks = all.page + SMALL_HELPS + TAGS > all.room;
    if (isTight && lacks && given < ORDER.length) given++;
    if (!isMeasured || given !== fit.given) setFit({ question, given });
  };
  const givesWay = (part: (typeof ORDER)[number]) => {
    const place = ORDER.indexOf(part);
    return place < fit.given && (place < 2 || isMeasured);
  };
  return { givesWay, measure };
}
