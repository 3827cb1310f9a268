import { loadAsync } from 'expo-font';
import { faces } from './faces';
import type { LoadFonts } from './types';

/** The browser puts a face in place when it arrives, so nothing waits for it. */
export const loadFonts: LoadFonts = () => {
  loadAsync(faces).catch(() => {});
  return Promise.resolve();
};
