import type { ComponentType } from 'react';

export type Stage = ComponentType | null;
