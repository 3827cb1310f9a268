import type { ReactNode } from 'react';

export interface BeneathProps {
  /** Whether another screen lies over this one. */
  isCovered: boolean;
  children: ReactNode;
}
