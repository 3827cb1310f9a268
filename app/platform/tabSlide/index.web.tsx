import { useEffect, useRef } from 'react';
import type { DetachTabs, SlideInProps, TabSlide } from './types';

const FROM = { transform: 'translateX(40px)', opacity: 0.4 };
const TO = { transform: 'none', opacity: 1 };

/** The navigator would move a tab by drawing it anew for every frame; the browser moves it by itself. */
export const tabSlide: TabSlide = { animation: 'none' };

/** The navigator's way would lay a whole tab out anew whenever it is shown again. */
export const detachTabs: DetachTabs = false;

export function SlideIn({ shown, onFocus, children }: SlideInProps) {
  const place = useRef<HTMLDivElement>(null);
  useEffect(
    () => onFocus(() => place.current?.animate([FROM, TO], { duration: 150, easing: 'ease-out' })),
    [onFocus],
  );
  return (
    <div
      ref={place}
      style={{ display: 'flex', flex: 1, minHeight: 0, contentVisibility: shown ? 'visible' : 'hidden' }}
    >
      {children}
    </div>
  );
}
