import { appBridge, type AppBridge } from '@/services/appBridge';

/** Empty until the popup's host has mounted. */
export const GlobalPopupRef: AppBridge['popupBanner'] = { current: null };

appBridge.popupBanner = GlobalPopupRef;
