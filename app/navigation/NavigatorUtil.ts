import { appBridge } from '@/services/appBridge';
import { classicShortcuts } from './classicShortcuts';
import { gotoDeepLink } from './links/gotoDeepLink';
import { openMiniApp } from './links/launchMiniApp';
import { openMissionJourney, openNct } from './links/missionJourneys';
import { logInFirst } from './afterLogin';
import {
  checkLoggedUser,
  checkVelkorUser,
  goBack,
  navigate,
  replace,
  resetTo,
  returnWith,
  toTab,
} from './moves';
import { shortcuts } from './shortcuts';
import { endPayment } from './underWay';
import { isFree, isLasting, whenFree } from './whenFree';

/** The one object through which all code moves between routes. */
export const NavigatorUtil = {
  navigate,
  toTab,
  replace,
  resetTo,
  goBack,
  returnWith,
  logInFirst,
  checkLoggedUser,
  checkVelkorUser,
  ...shortcuts,
  ...classicShortcuts,
  gotoDeepLink,
  openMiniApp,
  openMissionJourney,
  openNct,
  endPayment,
  isFree,
  isLasting,
  whenFree,
};

appBridge.NavigatorUtil = NavigatorUtil;
