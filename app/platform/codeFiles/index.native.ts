import type { LoadInOrder, WhenGone } from './types';

/** A phone has all code in one file. */
export const loadInOrder: LoadInOrder = () => {};

export const whenGone: WhenGone = () => {};
