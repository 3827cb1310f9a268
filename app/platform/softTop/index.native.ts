import type { SoftTop } from './types';

/** A mask would have the whole list drawn twice for every frame. */
export const softTop: SoftTop = () => null;
