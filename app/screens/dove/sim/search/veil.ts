import { useState } from 'react';
import { ROW } from './NumberRow';

/** From a row's top to a little below its price. */
const PRICE = 37;

/**
 * Half a price would be read wrongly: from one place of the list on, prices go as a whole before the round button
 * cuts them. The rows listen themselves, so that scrolling draws one of them anew and not the page.
 */
function createVeil() {
  const listeners = new Set<() => void>();
  const room = { height: 0, covered: 0, head: 0, passed: 0 };
  let first = Infinity;
  return {
    hides: (place: number) => place >= first,
    listen: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** The list has another size, or stands elsewhere. */
    move: (change: Partial<typeof room>) => {
      const { height, covered, head, passed } = Object.assign(room, change);
      const next = height ? Math.floor((height - covered + passed - head - PRICE) / ROW) + 1 : Infinity;
      if (next === first) return;
      first = next;
      for (const listener of listeners) listener();
    },
  };
}

export type Veil = ReturnType<typeof createVeil>;
export const useVeil = () => useState(createVeil)[0];
