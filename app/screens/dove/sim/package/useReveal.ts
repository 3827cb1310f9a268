import { useCallback, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { useReducedMotion } from '@/hooks/useReducedMotion';

const AIR = 12;

type Span = { top: number; end: number };
const spanOf = (view: View) =>
  new Promise<Span>((done) => view.measureInWindow((_x, y, _w, height) => done({ top: y, end: y + height })));

/** Scrolls just so far that a part of the page stands whole in view: `reveal` is that part's ref. */
export function useReveal() {
  const page = useRef<ScrollView>(null);
  const passed = useRef(0);
  const still = useReducedMotion();

  // Always the same one: another ref would be told anew, and scroll, with every drawing.
  const reveal = useCallback(
    (part: View | null) => {
      const frame = page.current?.getNativeScrollRef() as View | null | undefined;
      if (!part || !frame) return;
      void Promise.all([spanOf(frame), spanOf(part)]).then(([seen, wanted]) => {
        const below = wanted.end + AIR - seen.end;
        const above = wanted.top - AIR - seen.top;
        const way = above < 0 ? above : Math.min(above, Math.max(0, below));
        if (way) page.current?.scrollTo({ y: passed.current + way, animated: !still });
      });
    },
    [still],
  );

  return {
    page,
    reveal,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      passed.current = nativeEvent.contentOffset.y;
    },
  };
}
