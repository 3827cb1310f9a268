import { sameLogin } from '@/utils/sameLogin';
import { sameValue } from '@/utils/sameValue';
import type { ApiResponse } from './ApiResponse';
import { explainMyself } from './ResponseHandlers';

export interface Wish<Reply, Ready> {
  /** Names what it is about: "vote/12". */
  key: string;
  /** What is wished. Wishing the same again sends nothing. */
  wish: unknown;
  /** What changes nothing yet and may take long, such as an upload: it waits for nobody, and nobody for it. */
  prepare?: () => Promise<Ready>;
  /** `isWanted` tells later whether this is still what is wished. */
  send: (isWanted: () => boolean, ready: Ready) => Promise<Reply>;
}

/** The newest wish of each kind, until it has its answer. */
const newest = new Map<string, { wish: unknown; isHere: () => boolean }>();
/** What is on its way, one at a time. */
const running = new Map<string, Promise<void>>();
const watchers = new Set<() => void>();
const tell = () => watchers.forEach((watcher) => watcher());

/** Why something failed that nobody wishes any more is told to nobody, wherever in the outcome the reply stands. */
function hush(outcome: unknown) {
  if (!outcome || typeof outcome !== 'object') return;
  explainMyself(outcome as ApiResponse);
  if ('reply' in outcome) hush(outcome.reply);
}

/**
 * For what people change their mind about: a vote, a name, a costume. One request at a time, then only the newest wish
 * follows. Gives the answer to the wish that it belongs to, and null to one that was replaced: that is told to nobody.
 */
export async function lastWish<Reply, Ready = undefined>({
  key,
  wish,
  prepare,
  send,
}: Wish<Reply, Ready>): Promise<Reply | null> {
  const isHere = sameLogin();
  const mine = { wish, isHere };
  newest.set(key, mine);
  tell();
  const ready = (prepare && (await prepare())) as Ready;
  while (newest.get(key) === mine && running.has(key)) await running.get(key);
  if (newest.get(key) !== mine) {
    hush(ready);
    return null;
  }

  const isWanted = () => newest.has(key) && sameValue(newest.get(key)?.wish, wish);
  const end = () => {
    newest.delete(key);
    tell();
  };
  let free = () => {};
  running.set(key, new Promise((done) => (free = done)));
  try {
    // Nothing is sent in the name of who has logged in since.
    const reply = isHere() ? await send(isWanted, ready) : null;
    if (!isWanted()) {
      hush(reply);
      return null;
    }
    end();
    return reply;
  } catch (error) {
    if (isWanted()) end();
    throw error;
  } finally {
    running.delete(key);
    free();
  }
}

/** What the user wishes at this moment and has no answer yet. */
export const wished = (key: string) => {
  const last = newest.get(key);
  return last?.isHere() ? last.wish : undefined;
};

export function onWish(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}
