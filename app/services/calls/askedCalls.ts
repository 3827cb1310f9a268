import { elapsed } from '@/utils/elapsed';
import { CallCommand } from './CallCommand';

type Id = string | number;

/** A call that the server is to name. */
interface Ask {
  uuid: string;
  /** Since when its user wants it no more. */
  leftAt?: number;
  /** Hears the server's id for it, or null when it is refused. */
  answer(callId: Id | null): Promise<void> | void;
}

/** No server holds for longer a call that nobody has ended (ms). */
const HELD = 60_000;

/** Oldest first: a reply names no call, and the server answers in the order of the asking. */
let asks: Ask[] = [];
/** Until then the server may hold a call of this user whose id a lost line has kept from the phone. */
let heldUntil = -Infinity;

/** On the next line it is asked for again, to be cancelled: else the server takes its caller for busy. */
const isGivenUp = ({ leftAt = -Infinity }: Ask) => elapsed() - leftAt < HELD;
const isOpen = (one: Ask) => one.leftAt === undefined || isGivenUp(one);

/** The calls that this phone has asked for and that have no reply yet. */
export const askedCalls = {
  add: (ask: Ask) => void asks.push(ask),

  async answer(callId: Id | null) {
    const ask = asks.shift();
    if (callId !== null) heldUntil = -Infinity;
    if (ask && ask.leftAt === undefined) await ask.answer(callId);
    // The user has given up meanwhile: the other phone must not ring for nobody.
    else if (callId !== null) CallCommand.cancel(callId);
    else if (ask) heldUntil = ask.leftAt! + HELD;
  },

  /** Nobody wants it any more. */
  leave(uuid: string) {
    const ask = asks.find((one) => one.uuid === uuid);
    if (ask) ask.leftAt = elapsed();
    if (!CallCommand.isWaiting(uuid)) return;
    CallCommand.drop(uuid);
    asks = asks.filter((one) => one !== ask);
  },

  /** Whoever has a call already counts as busy: a refusal says nothing then. */
  mayBeBusy: () => elapsed() < heldUntil || asks.some(isGivenUp),

  /** Whether it leaves again on the next line. */
  holds: (uuid: string) => asks.some((one) => one.uuid === uuid && isOpen(one)),

  /** What was asked for on the old line has no reply any more, unless it is asked for again. */
  changeLine(isOnline: boolean, isSameUser: boolean) {
    const isOut = ({ uuid }: Ask) => !CallCommand.isWaiting(uuid);
    if (!isOnline && asks.some((one) => one.leftAt === undefined && isOut(one))) heldUntil = elapsed() + HELD;
    asks = asks.filter((one) => !isOut(one) || one.leftAt === undefined || (isSameUser && isGivenUp(one)));
  },
};
