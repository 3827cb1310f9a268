const CONNECTING = 0;
const OPEN = 1;

/** How long after a close the next attempt comes (ms). */
export const RECONNECT = 5000;

interface Handlers {
  /** Where to, read at each attempt. Without an address nobody connects. */
  address: () => string | null;
  onOpen: () => void;
  onText: (text: string) => void;
  onClose: () => void;
  /** Before the next attempt (ms). */
  pause?: number;
  /** A close with this code is meant: no attempt follows by itself. */
  last?: number;
  /** Tells of each new socket, and when it has gone. */
  publish?: (socket: WebSocket | null) => void;
}

/**
 * One socket that is opened again after every close. A socket that has been replaced is nobody's concern any more:
 * whatever it still reports changes nothing.
 */
export function makeConnection(handlers: Handlers) {
  const { address, onOpen, onText, onClose, pause = RECONNECT, last, publish } = handlers;
  let current: WebSocket | null = null;
  let ended = false;
  const isLive = () => current?.readyState === CONNECTING || current?.readyState === OPEN;
  const isOpen = () => current?.readyState === OPEN;
  const hold = (socket: WebSocket | null) => {
    current = socket;
    publish?.(socket);
  };

  /** A socket on its way down stays silent. */
  function leave(code: number, reason: string) {
    const socket = current;
    hold(null);
    try {
      socket?.close(code, reason);
    } catch {
      // Browsers keep all other codes to themselves.
      socket?.close(1000, reason);
    }
  }

  function open() {
    const to = address();
    if (!to) return;
    const socket = new WebSocket(to);
    hold(socket);
    const whileCurrent = (run: () => void) => () => {
      if (socket === current) run();
    };
    socket.onopen = whileCurrent(onOpen);
    socket.onmessage = ({ data }: { data: unknown }) => {
      if (socket === current && typeof data === 'string') onText(data);
    };
    // An error is always followed by the close.
    socket.onclose = (event?: { code?: number }) => {
      if (socket !== current) return;
      hold(null);
      onClose();
      if (last === undefined || event?.code !== last) setTimeout(connect, pause);
    };
  }

  /** Leaves a live socket as it is. */
  function connect() {
    if (ended || isLive()) return;
    leave(1000, 'Closing old socket');
    open();
  }

  return {
    connect,
    isOpen,
    isLive,
    /** Ends the socket and begins anew: at once for the next user, else after a while. */
    restart({ now = false, reason = 'Force closing' } = {}) {
      leave(1001, reason);
      onClose();
      if (now) open();
      else setTimeout(connect, pause);
    },
    end(code = 1001) {
      ended = true;
      leave(code, 'Force closing');
      onClose();
    },
    /** False when the frame couldn't leave. */
    send(frame: object) {
      if (!isOpen()) return false;
      current!.send(JSON.stringify(frame));
      return true;
    },
  };
}
