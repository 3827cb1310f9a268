import { appBridge } from '@/services/appBridge';
import { rootRoutes, untyped, type Params } from './moves';
import { rootNavigation } from './rootNavigation';
import { rowOf } from './underWay';

const HOME = 'DoveHomeNavigateScreen';

/** On the way to a session: whoever is seen anywhere else has turned away from logging in. */
const WAY = [
  'DoveHomeLoginScreen',
  'DovePhoneLoginScreen',
  'DovePasswordLoginScreen',
  'DoveForgotPasswordScreen',
  'DoveOnboardingScreen',
  'DoveLinkPhoneGAFScreen',
];

interface Place {
  name: string;
  params: Params;
  /** Who used this phone last: what they had open isn't for anybody else. */
  last: string | undefined;
}
let place: Place | null = null;

const lastUser = () => {
  const account = appBridge.store?.getState().account;
  return account?.userInfo.userId ?? account?.lastUserId;
};

/**
 * For a page that shows something and needs a login for it: the app opens it again afterwards. What would begin there
 * by itself, such as a call or a quiz against the clock, stays closed.
 */
export function logInFirst() {
  const top = rootRoutes().at(-1);
  const tab = rootNavigation.getCurrentRoute();
  const last = lastUser();
  place =
    top && !rowOf(top.name)?.underWay
      ? {
          name: top.name,
          params: top.name === HOME ? { screen: tab?.name, params: tab?.params } : top.params,
          last: last === undefined ? undefined : String(last),
        }
      : null;
  untyped.resetTo('DoveHomeLoginScreen');
}

/** Opens what the user had wanted to see when they went to log in, above the home; false when there was nothing. */
export function reopenPlace(userId: string): boolean {
  const wanted = place;
  place = null;
  if (!wanted || (wanted.last !== undefined && wanted.last !== userId)) return false;
  untyped.resetTo(wanted.name, wanted.params, undefined, wanted.name === HOME ? [] : [HOME]);
  return true;
}

/** Forgets the place once the user is seen elsewhere. */
export const watchPlace = () =>
  rootNavigation.addListener('state', () => {
    if (!WAY.includes(rootNavigation.getCurrentRoute()?.name ?? '')) place = null;
  });
