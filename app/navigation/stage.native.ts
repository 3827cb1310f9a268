import type { Stage } from './stageTypes';

/** Phones carry no stage. */
export const stage: Stage = null;
