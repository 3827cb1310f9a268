import { useMemo, type ReactNode } from 'react';
import { ThemeContext } from '@/theme/ThemeContext';
import { useAppSelector } from '../hooks';
import { useDoveVersion } from './selectors';

/** Tells everything below which theme is in use. */
export function ThemeContextProvider({ children }: { children: ReactNode }) {
  const name = useAppSelector((state) => state.app.themeName);
  const season = useAppSelector((state) => state.dove.season);
  const gamified = useDoveVersion();
  const inputs = useMemo(() => ({ name, season, gamified }), [name, season, gamified]);
  return <ThemeContext.Provider value={inputs}>{children}</ThemeContext.Provider>;
}
