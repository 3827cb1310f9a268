import { useLayoutEffect, useRef } from 'react';
import type { BeneathProps } from './types';

const PLACE = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 } as const;

/**
 * A screen below a sheet is still seen, and neither read aloud nor reached by the keys. Those go on from the button that
 * has led away, once the user is back.
 */
export function Beneath({ isCovered, children }: BeneathProps) {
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
  return (
    <div ref={place} inert={isCovered} style={PLACE}>
      {children}
    </div>
  );
}
