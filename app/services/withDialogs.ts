import { appBridge, type AppBridge } from './appBridge';

type Dialogs = Pick<AppBridge, 'dialogs' | 'classicDialogs'>;
const waiting: ((dialogs: Dialogs) => void)[] = [];

/** Opens a dialog from outside the screens. The dialogs come a moment after the first screen: until then it waits. */
export function withDialogs(open: (dialogs: Dialogs) => void) {
  if (appBridge.dialogs) open(appBridge as Dialogs);
  else waiting.push(open);
}

/** Their module has loaded: what has waited opens, in its order. */
export function provideDialogs(dialogs: Dialogs) {
  Object.assign(appBridge, dialogs);
  for (const open of waiting.splice(0)) open(dialogs);
}
