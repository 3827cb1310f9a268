import { appBridge } from '@/services/appBridge';
import { store } from '@/store/store';

/** A SIM may be activated by somebody who has no account yet: their home is the login. */
export const goHome = () =>
  store.getState().account.userInfo.apiSecret
    ? appBridge.NavigatorUtil?.navigate('DoveHomeScreen')
    : appBridge.NavigatorUtil?.resetTo('DoveHomeLoginScreen');
