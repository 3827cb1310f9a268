import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { AppState } from 'react-native';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { watchCovering } from './useInView';

/**
 * Runs when the user comes back to the screen around, from another one or from outside of the app. Nothing is drawn
 * for it: most screens hold several, and would be drawn anew whenever they are left.
 */
export function useReturn(work: () => void) {
  const navigation = useContext(NavigationContext);
  const run = useEffectEvent(work);
  useEffect(() => {
    let app = AppState.currentState;
    let inView = false;
    let wasSeen = false;
    const look = () => {
      const before = inView;
      inView = app === 'active' && (navigation?.isFocused() ?? true);
      if (!inView || before) return;
      if (wasSeen) run();
      wasSeen = true;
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
    };
  }, [navigation]);
}
