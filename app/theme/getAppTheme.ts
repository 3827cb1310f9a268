import type { AppTheme, ThemeColors } from './AppTheme';
import { BaseColors } from './BaseColors';
import { BaseIcons } from './BaseIcons';
import { BaseImages } from './BaseImages';

const themes = { base: { colors: BaseColors, icons: BaseIcons, images: BaseImages } };

/** A fresh theme record for any name: "base" is the one theme there is. Its holder may change the top entries. */
export const getAppTheme = (_themeName?: string): AppTheme => ({
  colors: { ...themes.base.colors } as unknown as ThemeColors,
  icons: { ...themes.base.icons },
  images: { ...themes.base.images },
});
