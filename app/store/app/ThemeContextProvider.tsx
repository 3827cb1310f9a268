import { useMemo, type ReactNode } from 'react';
import { ThemeContext } from '@/theme/ThemeContext';
import { useAppSelector } from '../hooks';

/** Tells everything below which theme is in use. */
export function ThemeContextProvider({ children }: { children: ReactNode }) {
  const name = useAppSelector((state) => state.app.themeName);
  const season = useAppSelector((state) => state.dove.season);
  // Also in the classic presentation: it has no screens of its own yet, and these can't be read without their colours.
  const inputs = useMemo(() => ({ name, season, gamified: true }), [name, season]);
  return <ThemeContext.Provider value={inputs}>{children}</ThemeContext.Provider>;
}
