import { Asset } from 'expo-asset';
import { faces } from './faces';
import type { LoadFonts } from './types';

const rule = ([family, face]: [string, number]) =>
  `@font-face{font-family:"${family}";src:url("${Asset.fromModule(face).uri}");font-display:swap}`;

/** The browser fetches a face when a text first needs it and puts it in place by itself, so nothing waits. */
export const loadFonts: LoadFonts = () => {
  const style = document.createElement('style');
  style.textContent = Object.entries(faces).map(rule).join('');
  document.head.append(style);
  return Promise.resolve();
};
