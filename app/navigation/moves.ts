import { CommonActions, StackActions, TabActions, type NavigationAction } from '@react-navigation/native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { appBridge } from '@/services/appBridge';
import { Toast } from '@/services/Toast';
import { withDialogs } from '@/services/withDialogs';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { brandUserGuardedScreens, loginGuardedScreens } from './guardSets';
import type { RouteName, TargetName, Targets } from './params';
import { HOME, plan, type Wish } from './plan';
import { rootNavigation } from './rootNavigation';
import { STAGE } from './stageTypes';
import { asksItself, doing, rowOf, type OpenRoute } from './underWay';

/** The root reference, or a screen's own navigation object. */
export interface Navigator {
  dispatch: (action: NavigationAction) => void;
  canGoBack: () => boolean;
  goBack: () => void;
}

/** What follows a target's name: its params, which only some targets may lack, and who moves. */
export type Given<N extends TargetName, More extends unknown[] = []> = undefined extends Targets[N]
  ? [params?: Targets[N], navigation?: Navigator | null, ...More]
  : [params: Targets[N], navigation?: Navigator | null, ...More];

export type Params = object | undefined | null;

const root = rootNavigation as Navigator;
const given = (params: Params) => params ?? undefined;
const isReady = (navigation: Navigator) => navigation !== root || rootNavigation.isReady();

/** Before the navigator is there, a move leads nowhere. */
const dispatch = (navigation: Navigator | null, action: NavigationAction) => {
  if (navigation && isReady(navigation)) navigation.dispatch(action);
};

export const rootRoutes = () => rootNavigation.getRootState()?.routes ?? [];

/**
 * Leaves these on the stack: open routes with their keys, new ones without. Open ones keep their order: a phone's stack
 * whose screens change places goes deaf to touches, so nothing pushes a subject that is open below either.
 */
export const setRoutes = (routes: OpenRoute[]) =>
  rootNavigation.dispatch(
    CommonActions.reset({
      ...rootNavigation.getRootState(),
      index: routes.length - 1,
      routes,
    } as never),
  );

/**
 * For a route that replaces the top one after a reply: asked then, it says whether the one that should go is still
 * on top.
 */
export function afterReply(replaces: boolean) {
  const top = (): OpenRoute | undefined => rootRoutes().at(-1);
  const before = top()?.key;
  return () => replaces && top()?.key === before && !doing(top() ?? { name: '' });
}

const isGamified = () => Boolean(appBridge.store?.getState().app.isDoveVersion);

export function checkLoggedUser(callback: () => void) {
  if (appBridge.store?.getState().account.userInfo?.apiSecret) callback();
  else
    withDialogs(({ dialogs, classicDialogs }) =>
      isGamified() ? dialogs.showDoveLoginRequireDialog() : classicDialogs.showLoginRequireDialog(),
    );
}

export function checkVelkorUser(callback: () => void) {
  const { gafType } = GlobalSettings;
  if (!gafType || gafType === 'VELKOR') checkLoggedUser(callback);
  else
    withDialogs(({ dialogs, classicDialogs }) =>
      isGamified()
        ? dialogs.showDoveVelkorRequireDialog({ gafType })
        : classicDialogs.showVelkorRequireDialog({ gafType }),
    );
}

/** Goes on when the route opens for whoever uses the app now; else says what it needs. */
function passGuard(name: string, go: () => void) {
  if (brandUserGuardedScreens.has(name)) checkVelkorUser(go);
  else if (loginGuardedScreens.has(name)) checkLoggedUser(go);
  else go();
}

let isOutside = false;
/** Moves that a link or a push wants, not the screen on top: they leave alone what is under way there. */
export function fromOutside(move: () => void) {
  const before = isOutside;
  isOutside = true;
  try {
    move();
  } finally {
    isOutside = before;
  }
}

/** Ends what the user is doing, if they want to. */
function leaveFor(go: () => void, [first, ...more]: OpenRoute[]) {
  if (!more.length && asksItself(first) && rootRoutes().at(-1)?.key === first.key) return go();
  const { ifLeft = 'Rời đi bây giờ thì việc này sẽ dừng lại.' } = rowOf(first.name) ?? {};
  withDialogs(({ dialogs }) =>
    dialogs.showDoveConfirmDialog({
      title: 'Bạn muốn rời đi?',
      message: `Bạn đang ${doing(first) ?? 'dở tay'}. ${ifLeft}`,
      options: [
        { title: 'Rời đi', type: 'default', onPress: go },
        { title: 'Ở lại', type: 'cancel' },
      ],
    }),
  );
}

type TabName = Exclude<TargetName, RouteName>;
const TABS: Record<TabName, true> = {
  DovePassportScreen: true,
  DoveClanScreen: true,
  ZuroVazScreen: true,
  DoveHomeScreen: true,
  DoveStoreScreen: true,
  DoveMenuScreen: true,
};

/**
 * Carries out a move. Names without a row, such as the classic ones, are the navigator's own to know, and so are all on
 * the stage, whose screens may have a stack of their own.
 */
function follow(wish: Wish, navigation: Navigator | null) {
  const { name, params, how } = wish;
  if (!navigation || !rootNavigation.isReady()) return;
  // A tab lies in the home, which a guest at the login hasn't got yet.
  if (Object.hasOwn(TABS, name) && how !== 'replace')
    return follow({ ...wish, name: HOME, params: { screen: name, params } }, navigation);
  if (!rowOf(name) || rootRoutes().at(-1)?.name === STAGE)
    return navigation.dispatch(
      how === 'replace' ? StackActions.replace(name, params) : CommonActions.navigateDeprecated(name, params),
    );

  const { stack, ends = [], still } = plan(rootRoutes(), wish);
  if (still) Toast.show(`Bạn vẫn đang ${still} nè`);
  if (!ends.length) return setRoutes(stack);
  // While the user is asked, a notice may open something.
  leaveFor(() => setRoutes(plan(rootRoutes(), wish).stack), ends);
}

/**
 * The one untyped door: for names that come from a link or the server (through `openNamed`, which reads their
 * params), and for the classic presentation, whose routes don't exist. All other code is checked by the compiler.
 */
export const untyped = {
  navigate(name: string, params?: Params, navigation: Navigator | null = root) {
    const wish = { name, params: given(params), isOutside };
    requestAnimationFrame(() => {
      recordCTEvent('Screen_View', { screen_name: name });
      passGuard(name, () => follow(wish, navigation));
    });
  },

  replace: (name: string, params?: Params, navigation: Navigator | null = root) =>
    follow({ name, params: given(params), how: 'replace', isOutside }, navigation),

  resetTo(name: string, params?: Params, navigation: Navigator | null = root, below: string[] = []) {
    requestAnimationFrame(() => {
      const routes = [...below.map((one) => ({ name: one })), { name, params: given(params) }];
      dispatch(navigation, CommonActions.reset({ index: below.length, routes }));
    });
  },

  /** As `navigate`, but at once: no guard, no event. */
  navigatePlain: (name: string, params?: Params, navigation: Navigator | null = root) =>
    follow({ name, params: given(params), isOutside }, navigation),
  replacePlain: (name: string, params?: Params, navigation: Navigator | null = root) =>
    dispatch(navigation, StackActions.replace(name, given(params))),
};

/** Opens a target on the next frame, when its guard lets the user through; an open one of the same subject is reused. */
export const navigate = <N extends TargetName>(name: N, ...[params, navigation]: Given<N>) =>
  untyped.navigate(name, params, navigation);

/**
 * For the bar of tabs, where the navigator follows some frames after the finger: gives that move. What has opened
 * meanwhile, such as a call, stays above the tab.
 */
export function toTab(name: TabName) {
  const home = rootRoutes().at(-1)?.key;
  return () =>
    void requestAnimationFrame(() => {
      recordCTEvent('Screen_View', { screen_name: name });
      const target = rootRoutes().find(({ key }) => key === home)?.state?.key;
      if (target) dispatch(root, { ...TabActions.jumpTo(name), target });
    });
}

/** Puts a route in the place of the top one, or goes back to an open one of that name. No guard. */
export const replace = <N extends TargetName>(name: N, ...[params, navigation]: Given<N>) =>
  untyped.replace(name, params, navigation);

/** Leaves one route on the stack, above the names given last. */
export const resetTo = <N extends RouteName>(
  name: N,
  ...[params, navigation, below]: Given<N, [below?: RouteName[]]>
) => untyped.resetTo(name, params, navigation, below);

export function goBack(navigation: Navigator = root) {
  const top: OpenRoute | undefined = isOutside ? rootRoutes().at(-1) : undefined;
  if (top && doing(top) && !asksItself(top)) return;
  if (isReady(navigation) && navigation.canGoBack()) navigation.goBack();
}

/**
 * Opens a conversation, or goes back to it and adds to its params. One that comes above another takes the place of the
 * one that came before: twenty notices leave no more than two.
 */
export function openThread(name: string, params: object) {
  const { stack } = plan(rootRoutes(), { name, params, how: 'add', isOutside: true });
  const isThird = stack.slice(-3).filter((route) => route.name === name).length === 3;
  setRoutes(isThird ? [...stack.slice(0, -2), stack.at(-1)!] : stack);
}

/** The route with more params, if it bears the name or holds a tab that does; the tab comes to the front. */
function withAnswer(route: OpenRoute, name: string, answer: object): OpenRoute | null {
  if (route.name === name) return { ...route, params: { ...route.params, ...answer } };
  const { state } = route;
  const found = state?.routes.map((tab) => withAnswer(tab, name, answer)) ?? [];
  const index = found.findIndex(Boolean);
  if (!state || index < 0) return null;
  return {
    ...route,
    state: { ...state, index, routes: state.routes.map((tab, i) => (i === index ? found[i]! : tab)) },
  };
}

/**
 * Closes a picker and adds its answer to the params of who asked: the route below it, or the open route or tab of
 * this name.
 */
export function returnWith(answer: object, name?: string) {
  const below = rootRoutes().slice(0, -1) as OpenRoute[];
  const target = name ?? below.at(-1)?.name;
  if (!target) return;
  for (let index = below.length - 1; index >= 0; index--) {
    const asked = withAnswer(below[index], target, answer);
    if (!asked) continue;
    return setRoutes([...below.slice(0, index), asked]);
  }
  untyped.replacePlain(target, answer);
}
