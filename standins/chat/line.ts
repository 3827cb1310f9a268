import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import { now } from '../clock';
import { textOf } from '../http';
import type { World } from '../world';
import { callFrames } from './callFrames';
import { chatFrames } from './chatFrames';

declare module '../world' {
  interface World {
    tell?: Line['tell'];
    /** Whichever phone logs in on the socket throws the others out, also one with an older login. */
    lastLineWins?: boolean;
  }
}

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
 * How a person's line is. "cut": their connections end, and so do new ones; "frozen": whatever is said in either
 * direction arrives when it moves again; "slow": it takes a while; "repeating": the server says everything twice.
 */
export type Quality = 'good' | 'cut' | 'frozen' | 'slow' | 'repeating';

const SLOW = 1500;
const LOOK = 50;
const pause = (ms: number) => new Promise<void>((done) => void setTimeout(done, ms));

/** One direction of a connection: what is said arrives in its order, as late as the line has it. */
function makeWay(quality: () => Quality, isOn: () => boolean) {
  let under = 0;
  let last = Promise.resolve();
  return (arrive: () => void) => {
    if (!under && !['frozen', 'slow'].includes(quality())) return arrive();
    under++;
    const due = now() + (quality() === 'slow' ? SLOW : 0);
    last = last.then(async () => {
      while (quality() === 'frozen' && isOn()) await pause(LOOK);
      await pause(Math.max(0, due - now()));
      under--;
      arrive();
    });
    return undefined;
  };
}

/**
 * The chat server's socket. Tests break it: `turn('frozen', userId)` changes one person's line, and everybody's without
 * an id; `cut()` ends every connection and takes no new one until `mend()`; `loseEchoes(2)` keeps the next two
 * confirmations to itself; `fade()` leaves the connections open and deaf, and takes new ones; `deliver()` then brings all
 * the same what was said on them; `refuseLogins(1)` refuses the next login.
 */
export function makeLine(world: World, withAddresses: (text: string, domain: string) => string) {
  const server = new WebSocketServer({ noServer: true });
  const phones = new Set<Phone & { say: (frame: Frame) => void }>();
  const frames: (Frame & { from: string | null })[] = [];
  /** On which phone somebody has logged in last. */
  const lastPhone = new Map<string, string>();
  /** The newest login of each person that has come here. */
  const lastLogin = new Map<string, number>();
  let isCut = false;
  /** The back end has been stopped: nobody waits for a frozen line any more. */
  let isOver = false;
  const isOn = () => !isOver;
  let lost = 0;
  let refused = 0;
  const faded = new WeakSet<WebSocket>();
  let late: (() => void)[] = [];
  const qualities = new Map<string, Quality>();
  let common: Quality = 'good';
  const qualityOf = (userId: string | null) => qualities.get(userId ?? '') ?? common;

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

  function logIn(phone: Phone & { say: (frame: Frame) => void }, frame: Frame) {
    const session = world.sessions.find(
      (one) => one.apiSecret === frame.apiSecret && one.userId === textOf(frame.userId),
    );
    const no = { command: 'login', result: 'failed' };
    if (!session || session.expiresAt < now() || refused > 0) {
      refused = Math.max(0, refused - 1);
      return no;
    }
    // An old phone whose line has returned doesn't throw the new one out.
    const { login = Infinity } = session;
    if (login < (lastLogin.get(session.userId) ?? 0) && !world.lastLineWins) {
      phone.say({ command: 'onServerClose' });
      return no;
    }
    lastLogin.set(session.userId, login);
    phone.userId = session.userId;
    phone.deviceId = textOf(frame.deviceId);
    lastPhone.set(phone.userId, phone.deviceId);
    // One phone at a time: the others learn that they are logged out.
    for (const other of phones) {
      if (other.userId !== phone.userId || other.deviceId === phone.deviceId) continue;
      other.say({ command: 'onServerClose' });
      other.userId = null;
      if (world.lastLineWins) other.socket.close();
    }
    return { command: 'login', result: 'success' };
  }

  server.on('connection', (socket: WebSocket, request: IncomingMessage) => {
    const host = request.headers.host ?? '';
    /** Whose line it is, also before the server knows them. */
    let whose: string | null = null;
    const quality = () => qualityOf(whose);
    const [up, down] = [makeWay(quality, isOn), makeWay(quality, isOn)];
    const phone = {
      socket,
      userId: null as string | null,
      deviceId: '',
      say(frame: Frame) {
        const text = withAddresses(JSON.stringify(frame), host.slice(host.indexOf('.') + 1));
        const isTwice = quality() === 'repeating' && frame.command !== 'login';
        for (const one of isTwice ? [text, text] : [text]) down(() => socket.send(one));
      },
    };
    phones.add(phone);
    socket.on('close', () => phones.delete(phone));

    function take(frame: Frame) {
      frames.push({ ...frame, from: phone.userId });
      if (frame.command === 'login') return phone.say(logIn(phone, frame));
      if (!phone.userId) return;
      const answer = handlers[frame.command]?.(frame, phone.userId, line);
      if (answer && lost > 0) lost--;
      else if (answer) phone.say(answer);
    }
    socket.on('message', (data: Buffer) => {
      const frame = JSON.parse(data.toString()) as Frame;
      if (faded.has(socket)) return void late.push(() => take(frame));
      if (frame.command === 'login') whose = textOf(frame.userId);
      if (quality() === 'cut') return socket.terminate();
      up(() => take(frame));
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
    end: () => void (isOver = true),
    cut,
    mend: () => void (isCut = false),
    turn(quality: Quality, userId?: string) {
      if (userId) qualities.set(userId, quality);
      else {
        qualities.clear();
        common = quality;
      }
      if (quality === 'cut')
        for (const phone of phones) if (!userId || phone.userId === userId) phone.socket.terminate();
    },
    fade(userId?: string) {
      for (const phone of phones) {
        if (userId && phone.userId !== userId) continue;
        faded.add(phone.socket);
        phones.delete(phone);
      }
    },
    deliver() {
      for (const arrive of late) arrive();
      late = [];
    },
    refuseLogins: (count: number) => void (refused = count),
    loseEchoes: (count: number) => void (lost = count),
    isOnline: (userId: string) => [...phones].some((one) => one.userId === userId),
  };
}

export type ChatLine = ReturnType<typeof makeLine>;
