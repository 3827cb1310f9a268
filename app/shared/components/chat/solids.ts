import { createContext, use, type RefCallback } from 'react';
import type { View } from 'react-native';

/** The faces, words and buttons of a conversation: what floats over it keeps off them. */
export interface Solids {
  /** As a view's `ref`, it makes the view one of them. */
  keep: RefCallback<View>;
  views: ReadonlySet<View>;
  /** They may lie elsewhere now. */
  changed: () => void;
  listen: (listener: () => void) => () => void;
}

export function createSolids(): Solids {
  const views = new Set<View>();
  const listeners = new Set<() => void>();
  const changed = () => listeners.forEach((listener) => listener());
  return {
    views,
    changed,
    keep(view) {
      if (!view) return undefined;
      views.add(view);
      changed();
      return () => {
        views.delete(view);
        changed();
      };
    },
    listen(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export const SolidsContext = createContext<Solids | null>(null);

/** The `ref` of what nothing may cover; where nothing floats, it is none. */
export const useSolid = () => use(SolidsContext)?.keep;

export interface Span {
  top: number;
  bottom: number;
}

/** The top nearest to `wish` from which something `height` high lies on none of `taken`, within `room`. */
export function nearestGap(taken: Span[], height: number, wish: number, room: Span) {
  const fits = (top: number) =>
    top >= room.top &&
    top + height <= room.bottom &&
    taken.every((one) => one.bottom <= top || one.top >= top + height);
  return [wish, room.top, room.bottom - height, ...taken.flatMap((one) => [one.bottom, one.top - height])]
    .filter(fits)
    .sort((a, b) => Math.abs(a - wish) - Math.abs(b - wish))
    .at(0);
}
