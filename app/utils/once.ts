/** What is being sent at this moment, by key, with those who show it. */
const running = new Set<string>();
const watchers = new Set<() => void>();
const tell = () => watchers.forEach((watcher) => watcher());

/**
 * Sends what spends money or coins, or submits: one at a time for each key. A second call while the first one runs
 * sends nothing and gives undefined. It belongs to no screen: what `send` does after the reply, such as telling the
 * user the outcome, happens wherever they are by then.
 */
export async function once<Outcome>(key: string, send: () => Promise<Outcome>): Promise<Outcome | undefined> {
  if (running.has(key)) return undefined;
  running.add(key);
  tell();
  try {
    return await send();
  } finally {
    running.delete(key);
    tell();
  }
}

export const isBusy = (key: string) => running.has(key);

export function onBusyChange(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}
