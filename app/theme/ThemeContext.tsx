import { createContext, type ReactNode } from 'react';
import { useAppSelector } from '@/store/hooks';

/** The name of the theme in use; empty outside the provider. */
export const ThemeContext = createContext('');

export function ThemeContextProvider({ children }: { children: ReactNode }) {
  const themeName = useAppSelector((state) => state.app.themeName);
  return <ThemeContext.Provider value={themeName}>{children}</ThemeContext.Provider>;
}
