import { useNavigation, type EventArg, type NavigationAction } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { appBridge } from '@/services/appBridge';

const BACK = ['GO_BACK', 'POP'];

/**
 * Going back from this screen leads home while `isOn`. Any other way leads where it leads: who is logged out must reach
 * the login. Gives the way home for the screen's own buttons.
 */
export function useWayHome(isOn: boolean) {
  const navigation = useNavigation();
  const isHeld = useRef(isOn);
  const goHome = useCallback(() => {
    isHeld.current = false;
    appBridge.NavigatorUtil?.resetToDoveHome();
  }, []);
  useEffect(() => {
    isHeld.current = isOn;
    navigation.setOptions({ gestureEnabled: !isOn });
    return navigation.addListener(
      'beforeRemove' as never,
      ((event: EventArg<'beforeRemove', true, { action: NavigationAction }>) => {
        if (!isHeld.current || !BACK.includes(event.data.action.type)) return;
        event.preventDefault();
        goHome();
      }) as never,
    );
  }, [navigation, isOn, goHome]);
  return goHome;
}
