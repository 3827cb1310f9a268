import { appBridge } from './appBridge';

/** Keeps the busy indicator over the app while something runs, however it ends. `look` "circle" is for longer work. */
export async function whileBusy<Reply>(
  work: () => Promise<Reply>,
  look?: 'normal' | 'circle',
): Promise<Reply> {
  appBridge.GlobalIndicator?.show(undefined, look);
  try {
    return await work();
  } finally {
    appBridge.GlobalIndicator?.hide();
  }
}
