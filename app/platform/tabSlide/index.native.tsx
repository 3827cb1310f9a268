import type { DetachTabs, SlideInProps, TabSlide } from './types';

export const tabSlide: TabSlide = { animation: 'shift' };

export const detachTabs: DetachTabs = true;

export const SlideIn = ({ children }: SlideInProps) => children;
