import type { BaseColors } from './BaseColors';
import type { BaseIcons } from './BaseIcons';
import type { BaseImages } from './BaseImages';
import type { DoveBaseColors } from './DoveBaseColors';

/** A colour, a gradient's stops, or stops by level. */
export type ThemeColor = string | string[] | Record<string, string[]>;

type BuiltInColors = Omit<typeof BaseColors, keyof typeof DoveBaseColors> & typeof DoveBaseColors;

/**
 * The colours that a screen receives. A season may add keys of its own, which read as nothing without it:
 * take those through `colorOr`.
 */
export type ThemeColors = BuiltInColors & { [key: string]: ThemeColor };

type Icons = typeof BaseIcons;
/** Names of single icons; a few names hold one for each level. */
export type IconName = { [K in keyof Icons]: Icons[K] extends number ? K : never }[keyof Icons];

type Images = typeof BaseImages;
export type ImageName = { [K in keyof Images]: Images[K] extends number ? K : never }[keyof Images];

export interface AppTheme {
  colors: ThemeColors;
  icons: typeof BaseIcons;
  images: typeof BaseImages;
}

/** A single colour that only a season may hold, or what to show without it. */
export const colorOr = (colors: ThemeColors, key: string, otherwise: string): string => {
  const value: unknown = colors[key];
  return typeof value === 'string' && value ? value : otherwise;
};

/** What the phone writes its status bar in over a route: its own colour key says so, else the general one. */
export const barInk = (colors: ThemeColors, route?: string) =>
  colorOr(colors, `phoneTabColor-${route}`, colors.phoneTabColor) === 'dark' ? 'dark' : 'light';
