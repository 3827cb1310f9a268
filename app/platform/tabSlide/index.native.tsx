import type { DetachTabs, SlideInProps, TabSlide, TurnTo } from './types';

export const tabSlide: TabSlide = { animation: 'shift' };

export const detachTabs: DetachTabs = true;

export const turnTo: TurnTo = (_, navigate) => navigate();

export const SlideIn = ({ children }: SlideInProps) => children;
