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

/** What is seen of a route: the home stands for the tab that it shows, else the one asked for. */
function viewOf({ name, state, params }: Pick<State['routes'][number], 'name' | 'state' | 'params'>) {
  if (name === HOME && state) return top(state).name;
  return (params as { screen?: string } | undefined)?.screen ?? (name === HOME ? FIRST_TAB : name);
}

/** The route in view that an action leads to, read from the state before it; undefined leaves it as it is. */
function routeAfter({ type, payload }: RootAction, before: State): string | undefined {
  switch (type) {
    case 'NAVIGATE':
    case 'NAVIGATE_DEPRECATED':
    case 'REPLACE':
    case 'POP_TO': {
      const { name = '', params } = payload ?? {};
      const open = params?.screen ? undefined : before.routes.findLast((route) => route.name === name);
      return viewOf({ name, params, state: open?.state });
    }
    case 'POP':
    case 'GO_BACK':
      return before.index ? viewOf(before.routes[before.index - 1]) : undefined;
    case 'RESET': {
      const next = top(payload as State);
      const open = before.routes.find(({ key }) => key && key === next.key);
      // New params turn the open home to another tab.
      const isAsked =
        open && open.params !== next.params && (next.params as { screen?: string } | undefined)?.screen;
      return viewOf(isAsked ? { ...next, state: undefined } : next);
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
  if (!route) return;
  // A tab that was asked for may not be there.
  GlobalSettings.activeScreen = route.name;
  if (route.name === last) return;
  const params = Object.entries(route.params ?? {}).filter(([, value]) => typeof value !== 'function');
  track(route.name, Object.fromEntries(params));
}

// The event comes before the new state is rendered; the navigator's types keep it to themselves.
rootNavigation.addListener('__unsafe_action__' as 'state', (event) =>
  onRootAction((event.data as unknown as { action: RootAction }).action),
);
