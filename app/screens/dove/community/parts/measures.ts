import { Const } from '@/constants/Const';

/** The contest's ground, from its night to the foot of the mountain. */
export const NIGHT = ['#16125D', '#4A35C8'] as const;
export const PANEL = 'rgba(22,18,93,0.4)';
/** The same where a podium's steps end behind it. */
export const SOLID_PANEL = '#2A2187';
/** The same where bright clouds pass behind words. */
export const DENSE_PANEL = `${SOLID_PANEL}C7`;

/** The contest's pictures are laid out on 375 points. */
export const units = (width: number) => (width * Const.fullScreenWidth) / 375;
export const WIDTH = Const.fullScreenWidth;
/** Between the edges of the page. */
export const INNER = WIDTH - 40;
export const COLUMN = (Const.fullWindowWidth - 40) / 3;
