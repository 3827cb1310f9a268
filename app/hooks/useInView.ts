import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore, type ContextType } from 'react';
import { useAppState } from './useAppState';

/** Tells when another screen comes to lie over one, or leaves it. Gives what ends that. */
export function watchCovering(navigation: ContextType<typeof NavigationContext>, tell: () => void) {
  const ends = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)];
  return () => ends.forEach((end) => end?.());
}

/** Whether no other screen lies over the one around. Always so outside of screens. */
export function useOnTop(): boolean {
  const navigation = useContext(NavigationContext);
  const watch = useCallback((tell: () => void) => watchCovering(navigation, tell), [navigation]);
  return useSyncExternalStore(watch, () => navigation?.isFocused() ?? true);
}

/**
 * Whether the user sees the screen around: nothing lies over it and the app is in front. Screens and tabs stay
 * mounted, so what moves, asks or counts by itself rests without it. Outside of screens only the app counts.
 */
export function useInView(): boolean {
  const isOnTop = useOnTop();
  return useAppState() === 'active' && isOnTop;
}
