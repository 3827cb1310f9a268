/*
 * A phone needs no frame, so the app starts right here.
 */
import type { ShowFrame } from './types';

export const showFrame: ShowFrame = () => false;
