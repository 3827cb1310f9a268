import type { NavigationState, PartialState } from '@react-navigation/native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { appBridge } from '@/services/appBridge';
import { updateScreenTracking } from '@/store/calls/WebsocketSlice';
import { rootNavigation } from './rootNavigation';

type State = NavigationState | PartialState<NavigationState>;
interface RootAction {
  type: string;
  payload?: { name?: string; params?: { screen?: string } } & Partial<State>;
}

const HOME = 'DoveHomeNavigateScreen';
const FIRST_TAB = 'DoveHomeScreen';

const top = (state: State) => state.routes[state.index ?? state.routes.length - 1];

/** The home stands for its tab: the one asked for, else the one it shows. */
function tabOf(before: State, asked: string | undefined) {
  const home = before.routes.findLast(({ name }) => name === HOME);
  return asked ?? (home?.state ? top(home.state).name : FIRST_TAB);
}

/** The route in view that an action leads to, read from the state before it; undefined leaves it as it is. */
function routeAfter(action: RootAction, before: State): string | undefined {
  const { payload } = action;
  switch (action.type) {
    case 'NAVIGATE':
    case 'NAVIGATE_DEPRECATED':
    case 'REPLACE':
    case 'POP_TO':
      return payload?.name === HOME
        ? tabOf(before, payload.params?.screen)
        : (payload?.params?.screen ?? payload?.name);
    case 'POP':
    case 'GO_BACK': {
      if (before.routes.length < 2) return undefined;
      const below = before.routes[(before.index ?? before.routes.length - 1) - 1];
      return below.name === HOME ? top(below.state as State).name : below.name;
    }
    case 'RESET': {
      const next = top(payload as State);
      const params = next.params as { screen?: string } | undefined;
      if (next.name !== HOME) return next.name;
      return next.state ? top(next.state).name : (params?.screen ?? FIRST_TAB);
    }
    default:
      return undefined;
  }
}

/** The screens that the app opens with compare, too, long before the navigator is ready. */
export function onStart(state: State) {
  const name = routeAfter({ type: 'RESET', payload: state }, state);
  if (name) GlobalSettings.activeScreen = name;
}

/** Screens compare `activeScreen` with their own name as they render, so it changes before they do. */
export function onRootAction(action: RootAction) {
  try {
    const before = rootNavigation.getRootState();
    const name = before && routeAfter(action, before);
    if (name) GlobalSettings.activeScreen = name;
  } catch (error) {
    console.warn('[rootNavigation]', error);
  }
}

export function onUnhandledAction() {
  GlobalSettings.activeScreen = rootNavigation.getCurrentRoute()?.name ?? '';
}

let last: string | undefined;

const track = (name: string, params: object | undefined) => {
  last = name;
  GlobalSettings.activeScreen = name;
  appBridge.store?.dispatch(updateScreenTracking({ name, params }));
};

export function onReady() {
  const route = rootNavigation.getCurrentRoute();
  if (route) track(route.name, route.params);
}

export function onRootStateChange() {
  const route = rootNavigation.getCurrentRoute();
  if (!route || route.name === last) return;
  const params = Object.entries(route.params ?? {}).filter(([, value]) => typeof value !== 'function');
  track(route.name, Object.fromEntries(params));
}

// The event comes before the new state is rendered; the navigator's types keep it to themselves.
rootNavigation.addListener('__unsafe_action__' as 'state', (event) =>
  onRootAction((event.data as unknown as { action: RootAction }).action),
);
