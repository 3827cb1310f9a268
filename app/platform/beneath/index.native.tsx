import type { BeneathProps } from './types';

/** Phones see to it by themselves. */
export const Beneath = ({ children }: BeneathProps) => children;
