import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** The phone's own word on the app, "active" or "background", as it is now. */
export function useAppState() {
  const [state, setState] = useState(AppState.currentState);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);
  return state;
}
