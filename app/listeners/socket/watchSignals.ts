import type { CallFrame } from '@/services/calls/frames';
import WebRTCWSUtil from '@/services/calls/WebRTCWSUtil';
import { setCallCommand } from '@/store/calls/WebsocketSlice';
import { store } from '@/store/store';
import { sameId } from '@/utils/sameId';
import { PATIENCE, type LineWatch } from './watchLine';

/** The signals that the server answers, by the same command. */
const ANSWERED = new Set<unknown>(['call', 'offer', 'answer', 'hangup', 'cancel', 'reject']);
/** The server only passes it on. Whether that has happened nobody says, and hearing it twice does no harm. */
const CANDIDATE = 'candidate';

/**
 * What this phone has signalled about calls and may have been lost on the way. The server's silence means a dead line,
 * and what still holds leaves again on the next one.
 */
export function watchSignals({ hope, met }: LineWatch) {
  /** Oldest first. */
  let open: CallFrame[] = [];

  const keep = (frames: CallFrame[]) => {
    open = frames;
    if (open.some(({ command }) => ANSWERED.has(command))) hope('signals', PATIENCE.signal);
    else met('signals');
  };

  return {
    left(frame: CallFrame) {
      if (ANSWERED.has(frame.command)) keep([...open, frame]);
      else if (frame.command === CANDIDATE) open.push(frame);
    },
    heard({ command, callId }: CallFrame) {
      if (!ANSWERED.has(command)) return;
      const at = open.findIndex(
        (one) =>
          one.command === command &&
          (one.callId === undefined || callId === undefined || sameId(one.callId, callId)),
      );
      if (at >= 0)
        keep(open.filter((one, i) => i !== at && (one.command !== CANDIDATE || WebRTCWSUtil.holds(one))));
    },
    /** Another line has begun: what was said on the last one comes before anything newer. */
    again(isSameUser: boolean) {
      const lost = isSameUser ? open.filter(WebRTCWSUtil.holds) : [];
      open = [];
      if (lost.length)
        store.dispatch(setCallCommand([...lost, ...(store.getState().websocket.callQueueData ?? [])]));
    },
  };
}
