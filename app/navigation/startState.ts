import type { InitialState } from '@react-navigation/native';
import { settings } from '@/constants/settings';
import { pageQuery } from '@/platform/pageQuery';
import { routes } from './routes';
import { stage } from './stage';
import { STAGE } from './stageTypes';

const HOME = 'DoveHomeNavigateScreen';

/**
 * Lets a page address of the browser build open a route at once, without the home:
 * `?open=DoveTopUpScreen` or `?open=DoveTopUpScreen:{"tab":1}`. A sheet lies above the home; a tab opens in it.
 */
export function startState(): InitialState | undefined {
  // It asks no guard, so it is for builds that talk to a local back end.
  if (settings.secure) return undefined;
  if (stage) return { routes: [{ name: STAGE }] };
  const [, name, text] = /^(\w+)(?::(.*))?$/s.exec(pageQuery('open') ?? '') ?? [];
  if (!name) return undefined;
  const params = text ? (JSON.parse(text) as object) : undefined;
  const route = Object.hasOwn(routes, name) && routes[name as keyof typeof routes];
  if (!route) return { routes: [{ name: HOME, params: { screen: name, params } }] };
  return { routes: [...(route.modal ? [{ name: HOME }] : []), { name, params }] };
}
