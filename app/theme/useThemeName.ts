import { useContext } from 'react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { ThemeContext } from './ThemeContext';

export function useThemeName(): string {
  const { name } = useContext(ThemeContext);
  if (GlobalSettings.isDoveVersion) return 'base';
  if (!name) throw new Error('You may not wrap children inside ThemeProvider');
  return name;
}
