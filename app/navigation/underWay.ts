import { useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { rootNavigation } from './rootNavigation';
import { routes, subjectOf, type Route } from './routes';
import type { RouteName } from './params';

export interface OpenRoute {
  key?: string;
  name: string;
  params?: object;
  state?: { index?: number; routes: OpenRoute[] };
}

export const rowOf = (name: string) =>
  (routes as object as Record<string, Route<RouteName> | undefined>)[name];

/** Open screens where nothing is under way, though their rows say so: it has ended, or hasn't begun. */
const idle = new Set<string>();

/** An order waits for no money any more: nobody is led back to where its bank page lies open. */
export function endPayment(orderCode: string) {
  const open: OpenRoute[] = rootNavigation.getRootState()?.routes ?? [];
  for (const { key = '', name, params } of open)
    if (name === 'DovePaymentWebviewScreen' && subjectOf(name, params) === orderCode) idle.add(key);
}

/** Those that ask by themselves before they are closed, when they are on top. */
const asking = new Set<string>();
export const asksItself = ({ key = '' }: OpenRoute) => asking.has(key);

/**
 * A screen whose row says that something is under way there tells whether it is, from its first to its last step.
 * `asks`: before it is closed, it asks the user itself.
 */
export function useUnderWay(isOn: boolean, asks = false) {
  const { key } = useRoute();
  useLayoutEffect(() => {
    if (!isOn) idle.add(key);
    if (asks) asking.add(key);
    return () => {
      idle.delete(key);
      asking.delete(key);
    };
  }, [key, isOn, asks]);
}

/** What the user is doing on an open screen, if it would be lost with it. */
export function doing({ key = '', name, params = {} }: OpenRoute): string | undefined {
  const what = idle.has(key) ? undefined : rowOf(name)?.underWay;
  return typeof what === 'function' ? what(params as never) : what;
}

/**
 * What is under way above an open screen, so that going back there would end it. What the top screen itself belongs
 * to is its own to leave, unless the wish comes from outside: a link, a push, a notice.
 */
export function inTheWay(all: OpenRoute[], index: number, fromOutside = false) {
  let end = all.length;
  const own = fromOutside || !end ? undefined : doing(all[end - 1]);
  while (own && end && doing(all[end - 1]) === own) end--;
  return all.slice(index + 1, end).filter(doing);
}
