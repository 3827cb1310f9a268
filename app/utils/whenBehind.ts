import { AppState } from 'react-native';

/**
 * Calls whenever the app has gone behind another one. Below its own notices a phone calls it "inactive": then nobody has
 * been elsewhere.
 */
export function whenBehind(work: () => void) {
  const app = AppState.addEventListener('change', (state) => {
    if (state === 'background') work();
  });
  return () => app.remove();
}

/** Nobody is looking: what needs an answer then would be old when they come back. */
export const isBehind = () => AppState.currentState === 'background';
