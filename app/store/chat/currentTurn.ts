import { sameLogin } from '@/utils/sameLogin';

export interface Turn {
  state: 'sending' | 'loading';
  /** The answer so far. */
  text: string;
  /** Its asker is. */
  isHere: () => boolean;
}

let turn: Turn | null = null;
const watchers = new Set<() => void>();

/** The question that the older assistant is answering. It belongs to whom has asked it and ends with their login. */
const mine = () => (turn?.isHere() ? turn : null);

/** The answer on its way stands outside of the state: it grows many times a second. */
export const currentTurn = {
  get: mine,
  text: () => mine()?.text ?? '',
  begin() {
    turn = { state: 'sending', text: '', isHere: sameLogin() };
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
