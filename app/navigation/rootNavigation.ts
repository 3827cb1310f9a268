import { createNavigationContainerRef } from '@react-navigation/native';
import { appBridge } from '@/services/appBridge';

/** The one reference to the navigation container, for code outside of screens. */
export const rootNavigation = createNavigationContainerRef<Record<string, object | undefined>>();

appBridge.rootNavigation = rootNavigation;
