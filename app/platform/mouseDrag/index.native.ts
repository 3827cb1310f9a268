import type { LetMouseDrag } from './types';

export const letMouseDrag: LetMouseDrag = () => {};
