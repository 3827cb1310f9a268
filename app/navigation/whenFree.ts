import { elapsed } from '@/utils/elapsed';
import { sameLogin } from '@/utils/sameLogin';
import type { RouteName } from './params';
import { rootNavigation } from './rootNavigation';
import { doing, rowOf, type OpenRoute } from './underWay';

/** A screen that has gone is still to be seen going (ms). */
const MOMENT = 400;

/** When the last of those that have waited gets its turn. */
let last = 0;

const openRoutes = () =>
  (rootNavigation.isReady() ? (rootNavigation.getRootState()?.routes ?? []) : []) as OpenRoute[];

/** What the user is doing, if it would be lost with the app. */
export const doingNow = () => openRoutes().map(doing).findLast(Boolean);

/** Whether the user is paying, waiting for another package or calling; `below`: also where something else lies above it. */
export const isLasting = (below = false) =>
  openRoutes()
    .slice(below ? 0 : -1)
    .some((one) => rowOf(one.name)?.lasts && doing(one));

/**
 * Whether the user is neither paying, calling or playing against the clock, nor taking a reward. On a screen of its `own`
 * nothing disturbs.
 */
export const isFree = (own?: RouteName) => {
  const top = openRoutes().at(-1);
  return !top || top.name === own || !(doing(top) || rowOf(top.name)?.rewards?.((top.params ?? {}) as never));
};

/**
 * For rewards, and whatever else nobody waits for: it opens at once, unless the user is paying, calling or playing
 * against the clock, or taking another reward. Then it waits until that is over, and lapses with the login.
 */
export function whenFree(open: () => void) {
  if (isFree()) return open();
  const isHere = sameLogin();
  const stop = rootNavigation.addListener('state', () => {
    if (!isFree()) return;
    stop();
    // One after the other: the first one may open something that the next has to wait for.
    last = Math.max(last, elapsed()) + MOMENT;
    setTimeout(() => isHere() && whenFree(open), last - elapsed());
  });
}
