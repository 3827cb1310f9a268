import { GlobalSettings } from '@/constants/GlobalSettings';

export interface Turn {
  state: 'sending' | 'loading';
  /** The answer so far. */
  text: string;
  asker: unknown;
}

let turn: Turn | null = null;
const watchers = new Set<() => void>();

/** The question that the older assistant is answering. It belongs to whom has asked it and ends with their login. */
const mine = () => (turn && turn.asker === (GlobalSettings.UserId ?? null) ? turn : null);

/** The answer on its way stands outside of the state: it grows many times a second. */
export const currentTurn = {
  get: mine,
  text: () => mine()?.text ?? '',
  begin() {
    turn = { state: 'sending', text: '', asker: GlobalSettings.UserId ?? null };
    return turn;
  },
  end(own: Turn) {
    if (turn === own) turn = null;
  },
  /** A piece has arrived. */
  tell: () => watchers.forEach((watcher) => watcher()),
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  },
};
