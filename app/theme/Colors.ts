import { BaseColors } from './BaseColors';
import { fixedColors } from './fixedColors';

const keys = [
  'primary',
  'secondary1',
  'secondary2',
  'background',
  'backgroundGradient',
  'backgroundPrimary',
  'backgroundSecondary1',
  'backgroundSecondary2',
  'primaryText',
  'secondaryText',
  'divider',
  'backgroundDialog',
  'highlight',
  'error',
  'border',
  'placeholder',
  'labelColor',
  'separatorTabbarColor',
  'tabBarTitleUnselected',
  'modalBackdrop',
  'tabBarBackground',
  'balanceCardShadow',
  'disable',
  'bgrbutton',
  'borderButton',
  'titleButton',
  'titleOnboarding',
] as const;

type Accessors = { [K in (typeof keys)[number]]: (themeName?: string) => (typeof BaseColors)[K] };

const accessors = Object.fromEntries(keys.map((key) => [key, () => BaseColors[key]])) as unknown as Accessors;

/** Base colours as functions of the theme's name, beside colours that no theme changes. */
export const Colors = { ...fixedColors, ...accessors };
