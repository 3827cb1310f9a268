import type { SignRoom } from './types';

/** Phones don't cut a text at its own edge. */
export const signRoom: SignRoom = (style) => style;
