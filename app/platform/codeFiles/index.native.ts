import type { LoadInOrder } from './types';

/** A phone has all code in one file. */
export const loadInOrder: LoadInOrder = () => {};
