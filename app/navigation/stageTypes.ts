import type { ComponentType } from 'react';

export type Stage = ComponentType | null;

/** The name of the stage's route. */
export const STAGE = 'Stage';
