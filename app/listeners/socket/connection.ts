const CONNECTING = 0;
const OPEN = 1;

/** How long after a close the next attempt comes (ms). */
export const RECONNECT = 5000;

interface Handlers {
  /** Where to, read at each attempt. */
  address: () => string;
  onOpen: () => void;
  onText: (text: string) => void;
  onClose: () => void;
}

/**
 * One socket that is opened again after every close. A socket that has been replaced is nobody's concern any more:
 * whatever it still reports changes nothing.
 */
export function makeConnection({ address, onOpen, onText, onClose }: Handlers) {
  let current: WebSocket | null = null;
  let ended = false;
  const isLive = () => current?.readyState === CONNECTING || current?.readyState === OPEN;
  const isOpen = () => current?.readyState === OPEN;

  /** A socket on its way down stays silent. */
  function leave(code: number, reason: string) {
    const socket = current;
    current = null;
    try {
      socket?.close(code, reason);
    } catch {
      // Browsers keep all other codes to themselves.
      socket?.close(1000, reason);
    }
  }

  function open() {
    const socket = new WebSocket(address());
    current = socket;
    const whileCurrent = (run: () => void) => () => {
      if (socket === current) run();
    };
    socket.onopen = whileCurrent(onOpen);
    socket.onmessage = ({ data }: { data: unknown }) => {
      if (socket === current && typeof data === 'string') onText(data);
    };
    // An error is always followed by the close.
    socket.onclose = whileCurrent(() => {
      current = null;
      onClose();
      setTimeout(connect, RECONNECT);
    });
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
    /** Ends the socket and begins anew: at once for the next user, else after a while. */
    restart({ now = false } = {}) {
      leave(1001, 'Force closing');
      onClose();
      if (now) open();
      else setTimeout(connect, RECONNECT);
    },
    end() {
      ended = true;
      leave(1001, 'Force closing');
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
