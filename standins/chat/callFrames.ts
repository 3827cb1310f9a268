import { now } from '../clock';
import { profileOfPerson } from '../data/people';
import { chatDay } from '../game/pets';
import { failed, textOf, type Routes } from '../http';
import type { World } from '../world';
import { threadBetween, write } from './conversations';
import type { Frame, FrameHandler, Line } from './line';

declare module '../world' {
  interface World {
    liveCalls?: Call[];
    /** How long nobody has to take a call (ms). */
    callPatience?: number;
    /** Whatever is said again about a call is refused, and who asks for it again counts as busy. */
    callsAreStrict?: boolean;
  }
}

interface Call {
  callId: number;
  from: string;
  to: string;
  type: 'VIDEO' | 'AUDIO';
  uuid: string;
  /** The caller's description of itself. */
  offer?: unknown;
  state: 'ringing' | 'talking' | 'over';
  answeredAt?: number;
}

/** How long nobody has to take a call (ms); `world.callPatience` changes it. */
const PATIENCE = 50_000;

const callsOf = (world: World): Call[] => (world.liveCalls ??= []);
const find = (world: World, callId: unknown) =>
  callsOf(world).find((one) => String(one.callId) === textOf(callId));
const other = ({ from, to }: Call, userId: string) => (userId === from ? to : from);
const yes = ({ command }: Frame, { callId }: Call, more: object = {}) => ({
  command,
  result: 'success',
  callId,
  ...more,
});
const no = ({ command, callId }: Frame) => ({ command, result: 'failed', callId });

/** Ends the call and writes its record into the conversation of the two. */
function finish(world: World, call: Call) {
  call.state = 'over';
  const { from, to, type, answeredAt } = call;
  const duration = answeredAt ? Math.round((now() - answeredAt) / 1000) : 0;
  write(world, threadBetween(world, from, to), {
    userId: from,
    type: 'call',
    content: answeredAt ? '' : 'FAILED',
    metadata: { duration, type },
  });
  // The first talk of a day feeds the pet of the two.
  return answeredAt && chatDay(world, from, to) ? { pet: 1 } : {};
}

/** The push that rings at the other side. The friend's page has no phone: it hears the same on its socket. */
function ring(line: Line, call: Call) {
  const caller = profileOfPerson(line.world, call.from);
  const { callId, uuid, type } = call;
  const frame = {
    command: 'onCall',
    callId,
    uuid,
    type,
    hasVideo: type === 'VIDEO',
    caller,
    callerName: caller?.nickname || caller?.fullname,
  };
  line.push(call.to, frame);
  line.tell(call.to, frame);
}

const ending =
  (told: string): FrameHandler =>
  (frame, userId, line) => {
    const call = find(line.world, frame.callId);
    if (!call || call.state === 'over') return no(frame);
    const pet = finish(line.world, call);
    line.tell(other(call, userId), { command: told, callId: call.callId, ...pet });
    return yes(frame, call, pet);
  };

const passedOn =
  (told: string): FrameHandler =>
  (frame, userId, line) => {
    const call = find(line.world, frame.callId);
    if (call) line.tell(other(call, userId), { ...frame, command: told });
  };

export const callFrames: Record<string, FrameHandler> = {
  call(frame, userId, line) {
    const to = textOf(frame.toId);
    // Asked for again on another line, it is the same call.
    const same = callsOf(line.world).find(
      (one) => one.from === userId && one.uuid === frame.uuid && one.state !== 'over',
    );
    if (same && !line.world.callsAreStrict) return yes(frame, same);
    const isBusy = callsOf(line.world).some((one) => one.state !== 'over' && one.from === userId);
    if (isBusy || to === userId || !profileOfPerson(line.world, to)) return no(frame);
    const call: Call = {
      callId: 7000 + callsOf(line.world).length,
      from: userId,
      to,
      type: frame.type,
      uuid: frame.uuid,
      state: 'ringing',
    };
    callsOf(line.world).push(call);
    const giveUp = () => {
      if (call.state !== 'ringing') return;
      finish(line.world, call);
      for (const side of [userId, to]) line.tell(side, { command: 'onNoAnswer', callId: call.callId });
    };
    setTimeout(giveUp, line.world.callPatience ?? PATIENCE).unref();
    return yes(frame, call);
  },
  offer(frame, _userId, line) {
    const call = find(line.world, frame.callId);
    if (!call || call.state === 'over' || (call.offer && line.world.callsAreStrict)) return no(frame);
    call.offer = frame.offer;
    ring(line, call);
    return yes(frame, call);
  },
  answer(frame, _userId, line) {
    const call = find(line.world, frame.callId);
    if (call?.state !== 'ringing') return no(frame);
    Object.assign(call, { state: 'talking', answeredAt: now() });
    line.tell(call.from, { command: 'onAnswer', callId: call.callId, answer: frame.answer });
    return yes(frame, call);
  },
  reject: ending('onReject'),
  cancel: ending('onCancel'),
  hangup: ending('onHangup'),
  candidate: passedOn('candidate'),
  speakerStatus: passedOn('onSpeakerStatus'),
  cameraStatus: passedOn('onCameraStatus'),
  /** The same as the endpoint below, for whoever has a socket only. */
  ringing: (frame, userId, line) => takeNotice(line.world, userId, frame.callId),
};

function takeNotice(world: World, userId: string, callId: unknown) {
  const call = find(world, callId);
  if (call?.state !== 'ringing' || call.to !== userId) return no({ command: 'ringing', callId });
  world.tell!(call.from, { command: 'onRinging', callId: call.callId });
  return { command: 'ringing', result: 'success', callId: call.callId, offer: call.offer };
}

export const routes: Routes = {
  'POST /api/v1/call/ringing': ({ body, userId }, world) =>
    userId ? takeNotice(world, userId, body?.callId) : failed('Vui lòng đăng nhập để tiếp tục'),
};
