import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import { textOf } from '../http';
import type { World } from '../world';
import { callFrames } from './callFrames';
import { chatFrames } from './chatFrames';

/** One frame as the app sends it. */
// eslint-disable-next-line typescript/no-explicit-any
export type Frame = Record<string, any> & { command: string };

/** What the answer to a frame may do. */
export interface Line {
  world: World;
  /** To every phone on which this person is logged in; false when there is none. */
  tell: (userId: string, frame: Frame) => boolean;
  /** A push to the phone on which this person logged in last; their socket may be closed. */
  push: (userId: string, signal: Frame) => void;
}

/** Answers a frame of the user `userId`. What it returns goes back to the phone that sent it. */
export type FrameHandler = (frame: Frame, userId: string, line: Line) => Frame | void;

/** Every command besides the login; the other groups of frames are joined here. */
const handlers: Record<string, FrameHandler> = { ...callFrames, ...chatFrames };

interface Phone {
  socket: WebSocket;
  deviceId: string;
  userId: string | null;
}

/**
 * The chat server's socket. Tests break it: `cut()` ends every connection and takes no new one until `mend()`;
 * `loseEchoes(2)` keeps the next two confirmations to itself; `fade()` leaves the connections open and deaf, and takes
 * new ones.
 */
export function makeLine(world: World, withAddresses: (text: string, domain: string) => string) {
  const server = new WebSocketServer({ noServer: true });
  const phones = new Set<Phone & { say: (frame: Frame) => void }>();
  const frames: (Frame & { from: string | null })[] = [];
  /** On which phone somebody has logged in last. */
  const lastPhone = new Map<string, string>();
  let isCut = false;
  let lost = 0;
  const faded = new WeakSet<WebSocket>();

  const line: Line = {
    world,
    tell(userId, frame) {
      const theirs = [...phones].filter((one) => one.userId === userId);
      for (const phone of theirs) phone.say(frame);
      return theirs.length > 0;
    },
    push(userId, signal) {
      const phone = lastPhone.get(userId);
      if (phone) world.ring?.(phone, signal);
    },
  };

  world.tell = line.tell;

  function logIn(phone: Phone, frame: Frame) {
    const session = world.sessions.find(
      (one) => one.apiSecret === frame.apiSecret && one.userId === textOf(frame.userId),
    );
    if (!session || session.expiresAt < Date.now()) return { command: 'login', result: 'failed' };
    phone.userId = session.userId;
    phone.deviceId = textOf(frame.deviceId);
    lastPhone.set(phone.userId, phone.deviceId);
    // One phone at a time: the others learn that they are logged out.
    for (const other of phones) {
      if (other.userId !== phone.userId || other.deviceId === phone.deviceId) continue;
      other.say({ command: 'onServerClose' });
      other.userId = null;
    }
    return { command: 'login', result: 'success' };
  }

  server.on('connection', (socket: WebSocket, request: IncomingMessage) => {
    const host = request.headers.host ?? '';
    const phone = {
      socket,
      userId: null as string | null,
      deviceId: '',
      say: (frame: Frame) =>
        socket.send(withAddresses(JSON.stringify(frame), host.slice(host.indexOf('.') + 1))),
    };
    phones.add(phone);
    socket.on('close', () => phones.delete(phone));
    socket.on('message', (data: Buffer) => {
      if (faded.has(socket)) return;
      const frame = JSON.parse(data.toString()) as Frame;
      frames.push({ ...frame, from: phone.userId });
      if (frame.command === 'login') return phone.say(logIn(phone, frame));
      if (!phone.userId) return;
      const answer = handlers[frame.command]?.(frame, phone.userId, line);
      if (answer && lost > 0) lost--;
      else if (answer) phone.say(answer);
    });
  });

  const cut = () => {
    isCut = true;
    for (const { socket } of phones) socket.terminate();
  };

  return {
    ...line,
    /** Every frame since the start, with whose phone sent it, oldest first. */
    frames,
    accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
      if (isCut || new URL(request.url ?? '/', 'http://any').pathname !== '/ws') return void socket.destroy();
      server.handleUpgrade(request, socket, head, (ws) => server.emit('connection', ws, request));
    },
    cut,
    mend: () => void (isCut = false),
    fade() {
      for (const { socket } of phones) faded.add(socket);
      phones.clear();
    },
    loseEchoes: (count: number) => void (lost = count),
    isOnline: (userId: string) => [...phones].some((one) => one.userId === userId),
  };
}

export type ChatLine = ReturnType<typeof makeLine>;
