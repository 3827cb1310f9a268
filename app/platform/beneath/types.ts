import type { ReactNode } from 'react';

export interface BeneathProps {
  /** Whether another screen lies over this one. */
  isCovered: boolean;
  /** A whole screen: who can't see it hears its heading when it comes to the top. */
  isScreen?: boolean;
  children: ReactNode;
}
