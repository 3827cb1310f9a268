import type { ReactNode } from 'react';

/** How a tab comes in. */
export interface TabSlide {
  /** What the tab navigator does itself. */
  animation: 'shift' | 'none';
}

export interface SlideInProps {
  /** Tells when the tab comes into view; returns the function that ends it. */
  onFocus: (listener: () => void) => () => void;
  children: ReactNode;
}
