import { appBridge } from '@/services/appBridge';
import { classicShortcuts } from './classicShortcuts';
import { deepLinks } from './deepLinks';
import { checkLoggedUser, checkVelkorUser, goBack, navigate, replace, resetTo } from './moves';
import { shortcuts } from './shortcuts';

/** The one object through which all code moves between routes. */
export const NavigatorUtil = {
  navigate,
  replace,
  resetTo,
  goBack,
  checkLoggedUser,
  checkVelkorUser,
  ...shortcuts,
  ...classicShortcuts,
  ...deepLinks,
};

appBridge.NavigatorUtil = NavigatorUtil;
