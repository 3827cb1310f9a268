import { CommonActions, StackActions, type NavigationAction } from '@react-navigation/native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { appBridge } from '@/services/appBridge';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { brandUserGuardedScreens, loginGuardedScreens } from './guardSets';
import { rootNavigation } from './rootNavigation';

/** The root reference, or a screen's own navigation object. */
export interface Navigator {
  dispatch: (action: NavigationAction) => void;
  canGoBack: () => boolean;
  goBack: () => void;
}

export type Params = object | undefined | null;

const root = rootNavigation as Navigator;
const given = (params: Params) => params ?? undefined;
const isReady = (navigation: Navigator) => navigation !== root || rootNavigation.isReady();

/** Before the navigator is there, a move leads nowhere. */
export const dispatch = (navigation: Navigator, action: NavigationAction) => {
  if (isReady(navigation)) navigation.dispatch(action);
};

export const rootRoutes = () => rootNavigation.getRootState()?.routes ?? [];

const isGamified = () => Boolean(appBridge.store?.getState().app.isDoveVersion);

export function checkLoggedUser(callback: () => void) {
  if (appBridge.store?.getState().account.userInfo?.apiSecret) callback();
  else if (isGamified()) appBridge.dialogs?.showDoveLoginRequireDialog();
  else appBridge.classicDialogs?.showLoginRequireDialog();
}

export function checkVelkorUser(callback: () => void) {
  const { gafType } = GlobalSettings;
  if (!gafType || gafType === 'VELKOR') checkLoggedUser(callback);
  else if (isGamified()) appBridge.dialogs?.showDoveVelkorRequireDialog({ gafType });
  else appBridge.classicDialogs?.showVelkorRequireDialog({ gafType });
}

/** Opens a route on the next frame, when its guard lets the user through; an open one of that name is reused. */
export function navigate(name: string, params?: Params, navigation: Navigator = root) {
  requestAnimationFrame(() => {
    recordCTEvent('Screen_View', { screen_name: name });
    const go = () => dispatch(navigation, CommonActions.navigateDeprecated(name, given(params)));
    if (brandUserGuardedScreens.has(name)) checkVelkorUser(go);
    else if (loginGuardedScreens.has(name)) checkLoggedUser(go);
    else go();
  });
}

/** Puts a route in the place of the top one, or goes back to an open one of that name. No guard. */
export function replace(name: string, params?: Params, navigation: Navigator | null = root) {
  if (!navigation) return;
  const open = rootRoutes().some((route) => route.name === name);
  dispatch(
    navigation,
    open
      ? StackActions.popTo(name, given(params), { merge: true })
      : StackActions.replace(name, given(params)),
  );
}

export const push = (name: string, params?: Params, navigation: Navigator = root) =>
  dispatch(navigation, StackActions.push(name, given(params)));

/** Leaves one route on the stack, above the names given last. */
export function resetTo(name: string, params?: Params, navigation: Navigator = root, below: string[] = []) {
  requestAnimationFrame(() => {
    const routes = [...below.map((one) => ({ name: one })), { name, params: given(params) }];
    dispatch(navigation, CommonActions.reset({ index: below.length, routes }));
  });
}

export function goBack(navigation: Navigator = root) {
  if (isReady(navigation) && navigation.canGoBack()) navigation.goBack();
}

/** Goes back to one open route and adds to its params. */
export function returnToKey(key: string, params: Params) {
  const routes = rootRoutes();
  const index = routes.findIndex((route) => route.key === key);
  if (index < 0) return;
  const kept = routes
    .slice(0, index + 1)
    .map((route, i) => (i === index ? { ...route, params: { ...route.params, ...params } } : route));
  rootNavigation.dispatch(
    CommonActions.reset({ ...rootNavigation.getRootState(), index, routes: kept } as never),
  );
}

/** Replaces the params of the top route of that name, or opens one. No guard, no event. */
export const navigatePlain = (name: string, params?: Params, navigation: Navigator = root) =>
  dispatch(navigation, CommonActions.navigate(name, given(params)));
export const replacePlain = (name: string, params?: Params, navigation: Navigator = root) =>
  dispatch(navigation, StackActions.replace(name, given(params)));
