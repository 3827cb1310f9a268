import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/** Takes this very screen away, once, whatever lies over it by then: a call's screen goes with its call. */
export function useCloseScreen() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isClosed = useRef(false);
  return useCallback(() => {
    if (isClosed.current) return;
    isClosed.current = true;
    const state = navigation.getState();
    if (state) navigation.dispatch({ ...StackActions.pop(), source: key, target: state.key });
  }, [navigation, key]);
}
