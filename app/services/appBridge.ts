import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';
import type { IdentityEvent } from '@/platform/identityCheck/types';
import type { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type * as classicDialogs from '@/shared/components/dialog/classicDialogs';
import type * as dialogs from '@/shared/components/dialog/dialogs';
import type { ScaleToastRef } from '@/shared/components/dialog/overlayRefs';
import type { AccountActions } from '@/store/account/AccountSlice';
import type { LoyaltyAction } from '@/store/loyalty/LoyaltySlice';
import type { persistor, store } from '@/store/store';

/**
 * What lower layers call of higher ones. Each owner puts itself here when its module loads;
 * callers look it up when they run, so services and slices never import screens, dialogs or the store.
 */
export interface AppBridge {
  store: typeof store;
  persistor: typeof persistor;
  AccountActions: typeof AccountActions;
  LoyaltyAction: typeof LoyaltyAction;
  rootNavigation: NavigationContainerRefWithCurrent<Record<string, object | undefined>>;
  NavigatorUtil: typeof NavigatorUtil;
  dialogs: typeof dialogs;
  classicDialogs: typeof classicDialogs;
  ScaleToastRef: typeof ScaleToastRef;
}

/** One capture of a card and its owner's face. */
export interface CaptureRun {
  cardType: string;
  tell: (event: IdentityEvent, data: object) => void;
}

export const appBridge: Partial<AppBridge> = {};
