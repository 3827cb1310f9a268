import { rootNavigation } from '@/navigation/rootNavigation';
import type { SimSteps } from '../params';

/** Shows a step of the purchase. What is given joins its params; the others stay. */
export const toStep = <N extends keyof SimSteps>(name: N, params?: SimSteps[N]) =>
  rootNavigation.dispatch({
    type: 'NAVIGATE_DEPRECATED',
    payload: { name, params, merge: true },
  } as never);
