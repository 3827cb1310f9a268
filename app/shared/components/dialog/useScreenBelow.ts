import { useEffect } from 'react';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { appBridge } from '@/services/appBridge';

/**
 * For what lies above the whole app and belongs to the screen that asked for it: a call, a notice or a link opens its
 * own screen below, and this one closes.
 */
export function useScreenBelow(isOpen: boolean, close: () => void) {
  const leave = useEffectEvent(close);
  useEffect(() => {
    const navigation = appBridge.rootNavigation;
    if (!isOpen || !navigation?.isReady()) return undefined;
    const below = navigation.getCurrentRoute()?.key;
    return navigation.addListener('state', () => {
      if (navigation.getCurrentRoute()?.key !== below) leave();
    });
  }, [isOpen]);
}
