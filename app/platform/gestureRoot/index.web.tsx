import type { GestureRootProps } from './types';

/** A browser needs nothing around the rows, and is spared the library's other half. */
export const GestureRoot = ({ children }: GestureRootProps) => children;
