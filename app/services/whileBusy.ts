import { appBridge } from './appBridge';
import { GlobalIndicator } from './GlobalIndicator';

/** What the busy sign stands for now. */
const works = new Set<object>();

/**
 * Keeps the busy indicator over the app while something runs, however it ends. After a few seconds the user may go back
 * and leave the work to itself: it tells its outcome wherever they are by then, and `once` or `sendForSure` stops a
 * second try meanwhile. Work that ends with a page asks `isAwaited` before it opens one.
 */
export async function whileBusy<Reply>(work: (isAwaited: () => boolean) => Promise<Reply>): Promise<Reply> {
  const mine = {};
  works.add(mine);
  GlobalIndicator.show();
  try {
    return await work(() => works.has(mine));
  } finally {
    // Whoever has left it may be waiting for something else by now.
    if (works.delete(mine) && !works.size) GlobalIndicator.hide();
  }
}

/** Says on the busy sign, where one stands, why it takes so long. */
export function explainBusy(text: string) {
  if (works.size) GlobalIndicator.explain(text);
}

/** The user waits no longer: the sign goes, and what it stood for goes on. */
export function leaveWorks() {
  works.clear();
  GlobalIndicator.hide();
  appBridge.NavigatorUtil?.goBack();
}
