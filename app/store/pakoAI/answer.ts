/** Pieces arrive in bursts: they join the answer in larger steps. */
const FLUSH = 50;

let said = '';
let waiting = '';
let kind = 'text';

/** What the assistant is saying right now. It grows faster than any screen is drawn, so it stands outside the state. */
export const answer = {
  /** As far as it is ready to be shown. */
  text: () => said,
  /** "component" for an answer that is made of blocks. */
  kind: () => kind,
  /** Pieces of it have arrived. */
  isGrowing: () => Boolean(said || waiting),
  setKind: (next: string) => void (kind = next),
  add(piece: string) {
    waiting += piece;
    if (waiting.length < FLUSH) return;
    said += waiting;
    waiting = '';
  },
  /** The whole answer, which then is nobody's any more. */
  take() {
    const whole = { content: said + waiting, messageType: kind };
    said = '';
    waiting = '';
    kind = 'text';
    return whole;
  },
};
