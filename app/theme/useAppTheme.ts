import { useContext } from 'react';
import type { AppTheme, ThemeColors } from './AppTheme';
import { formOf } from '@/utils/overBuiltIn';
import { DoveBaseColors } from './DoveBaseColors';
import { getAppTheme } from './getAppTheme';
import { ThemeContext, type SeasonColors } from './ThemeContext';
import { useThemeName } from './useThemeName';
import { morePictures } from './withPictures';

interface Merged {
  name: string;
  season: SeasonColors;
  gamified: boolean;
  complete: boolean;
  theme: AppTheme;
}
let last: Merged | null = null;

/** Each colour that a season sends stands for the whole built-in one; what the app can't draw counts as not sent. */
function withSeason(builtIn: ThemeColors, sent: object) {
  const isUsable = ([key, value]: [string, unknown]) =>
    value !== null &&
    !(key in builtIn && formOf(value) !== formOf(builtIn[key])) &&
    (value as unknown[]).length !== 0;
  return { ...builtIn, ...Object.fromEntries(Object.entries(sent).filter(isUsable)) } as ThemeColors;
}

/** One record for its hundreds of callers: it is built again only when one of its inputs changes. */
export function mergeTheme(name: string, season: SeasonColors, gamified: boolean): AppTheme {
  const complete = morePictures.module !== null;
  if (
    last?.name === name &&
    last.season === season &&
    last.gamified === gamified &&
    last.complete === complete
  )
    return last.theme;
  const theme = getAppTheme(name);
  if (gamified)
    theme.colors = withSeason(
      { ...theme.colors, ...DoveBaseColors } as ThemeColors,
      season?.colorConfig ?? {},
    );
  last = { name, season, gamified, complete, theme };
  return theme;
}

/** The theme of the presentation in use, with the season's colours laid over it in the gamified one. */
export function useAppTheme(): AppTheme {
  const name = useThemeName();
  const { season, gamified } = useContext(ThemeContext);
  return mergeTheme(name, season, gamified);
}
