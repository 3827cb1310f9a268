import type { LoadInOrder, RenewOutdated } from './types';

/** A phone has all code in one file. */
export const loadInOrder: LoadInOrder = () => {};

export const renewOutdated: RenewOutdated = async () => {};
