import type { ThemeColor } from './AppTheme';
import { BaseColors } from './BaseColors';
import { readPath, type KeyPath } from './readPath';

/** A base colour by key path, without the gamified or the season's overlay. */
export const getColor = (_themeName: string | undefined, path: KeyPath) =>
  readPath(BaseColors, path) as ThemeColor | undefined;
