import type { TouchArea } from './types';

export const touchArea: TouchArea = () => ({});
