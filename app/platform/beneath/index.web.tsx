import { useEffect, useLayoutEffect, useRef } from 'react';
import { hasJustSaid, speech } from '../speech';
import type { BeneathProps } from './types';

const PLACE = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 } as const;

/** The heading of a new screen is looked for at this pace (ms), and so often: its code may be on its way. */
const LOOK = 200;
const TRIES = 50;

/** Older iPhones lack `checkVisibility`. */
const isShown = (one: Element) => one.getClientRects().length > 0;

/** What a screen is called. A home's hidden tabs have headings, too. */
const headingIn = (place: HTMLElement) =>
  [...place.querySelectorAll('[role=heading]')]
    .filter(isShown)
    .map((one) => one.ariaLabel ?? one.textContent)
    .find(Boolean);

/**
 * A screen below a sheet is still seen, and neither read aloud nor reached by the keys. Those go on from the button that
 * has led away, once the user is back.
 */
export function Beneath({ isCovered, isScreen = false, children }: BeneathProps) {
  const place = useRef<HTMLDivElement>(null);
  const left = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const { activeElement, body } = document;
    if (!isCovered) {
      if (activeElement === body) left.current?.focus({ preventScroll: true });
      left.current = null;
    } else if (activeElement instanceof HTMLElement && place.current!.contains(activeElement)) {
      // A field would open a phone's keyboard.
      left.current = activeElement.matches('input, textarea') ? null : activeElement;
    }
  }, [isCovered]);

  const isInFront = isScreen && !isCovered;
  const isTold = useRef(false);
  useEffect(() => {
    // Who closes a sheet is where they were: below it the screen was still seen.
    if (!isInFront) isTold.current &&= isShown(place.current!);
    if (!isInFront || isTold.current) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const look = (tries: number) => {
      timer = setTimeout(() => {
        const heading = place.current && headingIn(place.current);
        isTold.current = Boolean(heading);
        if (!heading && tries > 1) look(tries - 1);
        // Another tab or step may have come with the screen, and has told its name.
        else if (heading && !hasJustSaid(heading)) speech.say(heading);
      }, LOOK);
    };
    look(TRIES);
    return () => clearTimeout(timer);
  }, [isInFront]);

  return (
    <div ref={place} inert={isCovered} style={PLACE}>
      {children}
    </div>
  );
}
