import type { DetachTabs, KeptProps, SlideInProps, TabSlide, TurnTo } from './types';

export const tabSlide: TabSlide = { animation: 'shift' };

export const detachTabs: DetachTabs = true;

export const turnTo: TurnTo = (_, navigate) => navigate();

export const SlideIn = ({ children }: SlideInProps) => children;

/** The navigator takes it off the screen by itself. */
export const Kept = ({ children }: KeptProps) => children;
