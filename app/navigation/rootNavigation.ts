import { createNavigationContainerRef } from '@react-navigation/native';
import { onBackKey } from '@/platform/backKey';
import { appBridge } from '@/services/appBridge';

/** The one reference to the navigation container, for code outside of screens. */
export const rootNavigation = createNavigationContainerRef<Record<string, object | undefined>>();

appBridge.rootNavigation = rootNavigation;

// Asked last: whatever no screen takes for itself leads back one screen.
onBackKey(() => {
  if (!rootNavigation.isReady() || !rootNavigation.canGoBack()) return false;
  rootNavigation.goBack();
  return true;
});
