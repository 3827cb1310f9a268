import type { ReactNode } from 'react';

/** How a tab comes in. */
export interface TabSlide {
  /** What the tab navigator does itself. */
  animation: 'shift' | 'none';
}

/** Whether the navigator takes the tabs that aren't shown off the screen, or `SlideIn` hides them. */
export type DetachTabs = boolean;

/** Brings a tab to the front, where that needs no navigator, and then lets the navigator follow. */
export type TurnTo = (name: string, navigate: () => void) => void;

export interface SlideInProps {
  /** The tab's route. */
  name: string;
  /** Tells when the tab comes into view; returns the function that ends it. */
  onFocus: (listener: () => void) => () => void;
  children: ReactNode;
}

/** A part that stays mounted while another one of its navigator covers it. */
export interface KeptProps {
  isShown: boolean;
  children: ReactNode;
}
