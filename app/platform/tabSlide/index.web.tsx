import { useEffect, useLayoutEffect, useRef } from 'react';
import type { DetachTabs, KeptProps, SlideInProps, TabSlide, TurnTo } from './types';

const FROM = { transform: 'translateX(40px)', opacity: 0.4 };
const TO = { transform: 'none', opacity: 1 };

/** The navigator would move a tab by drawing it anew for every frame; the browser moves it by itself. */
export const tabSlide: TabSlide = { animation: 'none' };

/** The navigator's way would lay a whole tab out anew whenever it is shown again. */
export const detachTabs: DetachTabs = false;

/**
 * The navigator takes the touches away from hidden tabs, and gives them back. What is hidden gets none anyway, and a tab
 * that inherited that would pass it on to all of its elements at each change.
 */
const PLACE = { display: 'flex', flex: 1, minHeight: 0, pointerEvents: 'auto' } as const;

/** What is hidden so stays laid out, and is neither drawn, read aloud nor reached by the keys. */
const seen = (isShown: boolean) => (isShown ? 'visible' : 'hidden');

/** The tabs that have been opened, by their routes. */
const places = new Map<string, HTMLElement>();
/** The one that shows. */
let front: HTMLElement | undefined;

/** Shows a tab and hides the others. */
const bringIn = (next: HTMLElement) => {
  if (next === front) return;
  front = next;
  for (const place of places.values()) place.style.contentVisibility = seen(place === next);
  if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
  next.animate([FROM, TO], { duration: 150, easing: 'ease-out' });
};

/** The finger sees its tab on the next frame; what the navigator and the screens do for it comes after that. */
export const turnTo: TurnTo = (name, navigate) => {
  const next = places.get(name);
  if (!next) return navigate();
  bringIn(next);
  requestAnimationFrame(navigate);
};

export function SlideIn({ name, onFocus, children }: SlideInProps) {
  const ref = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const place = ref.current!;
    places.set(name, place);
    return () => {
      if (places.get(name) === place) places.delete(name);
    };
  }, [name]);
  // By the finger, a button or a link: whatever brings a tab up gives it the focus.
  useEffect(() => onFocus(() => bringIn(ref.current!)), [onFocus]);
  return (
    <div ref={ref} style={PLACE}>
      {children}
    </div>
  );
}

export const Kept = ({ isShown, children }: KeptProps) => (
  <div style={{ ...PLACE, flexDirection: 'column', contentVisibility: seen(isShown) }}>{children}</div>
);
