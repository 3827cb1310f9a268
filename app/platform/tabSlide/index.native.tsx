import type { SlideInProps, TabSlide } from './types';

export const tabSlide: TabSlide = { animation: 'shift' };

export const SlideIn = ({ children }: SlideInProps) => children;
