import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { watchCovering } from './useInView';

type Work = () => (() => void) | undefined | void;

function useWhile(work: Work, on: unknown[], counts: (app: AppStateStatus) => boolean) {
  const navigation = useContext(NavigationContext);
  const begin = useEffectEvent(work);
  useEffect(() => {
    let app = AppState.currentState;
    let isSeen = false;
    let end: ReturnType<Work>;
    const look = () => {
      const before = isSeen;
      isSeen = counts(app) && (navigation?.isFocused() ?? true);
      if (isSeen === before) return;
      if (isSeen) end = begin();
      else end?.();
    };
    look();
    const stop = watchCovering(navigation, look);
    const states = AppState.addEventListener('change', (state) => {
      app = state;
      look();
    });
    return () => {
      stop();
      states.remove();
      if (isSeen) end?.();
    };
    // What it depends on is the caller's to say.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [navigation, ...on]);
}

const inFront = (app: AppStateStatus) => app === 'active';
const notBehind = (app: AppStateStatus) => app !== 'background';
const always = () => true;

/**
 * An effect that lasts while the user sees the screen around, and begins anew when one of `on` changes. Nothing is drawn
 * for it: with `useInView` a whole tab would be, whenever it comes or goes.
 */
export const useWhileInView = (work: Work, on: unknown[] = []) => useWhile(work, on, inFront);

/** The same until the user goes elsewhere: below the phone's own notices, which they have pulled down, it goes on. */
export const useWhileHere = (work: Work, on: unknown[] = []) => useWhile(work, on, notBehind);

/** The same for as long as no other screen lies over this one, whether or not the app is in front. */
export const useWhileOnTop = (work: Work, on: unknown[] = []) => useWhile(work, on, always);
