import { createContext } from 'react';
import type { ThemeColors } from './AppTheme';

export type SeasonColors = { colorConfig?: Partial<ThemeColors> | null } | null | undefined;

/** What the theme in use depends on. */
export interface ThemeInputs {
  /** Empty outside the provider. */
  name: string;
  season: SeasonColors;
  gamified: boolean;
}

export const ThemeContext = createContext<ThemeInputs>({ name: '', season: null, gamified: false });
