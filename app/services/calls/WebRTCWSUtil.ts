import { GlobalSettings } from '@/constants/GlobalSettings';
import { callAudio } from '@/platform/callAudio';
import { callScreen } from '@/platform/callScreen';
import { rtc } from '@/platform/rtc';
import type { Description, IceConfig, Media, Peer, PeerHolder } from '@/platform/rtc/types';
import { CallApi } from '@/services/api/CallApi';
import { appBridge } from '@/services/appBridge';
import { showPetReward } from '@/services/showPetReward';
import { Toast } from '@/services/Toast';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { elapsed } from '@/utils/elapsed';
import { sameId } from '@/utils/sameId';
import { sleep } from '@/utils/sleep';
import { CallCommand } from './CallCommand';
import { CallStatus, isOver, type CallPhase } from './CallStatus';
import type { CallFrame, CallInfo } from './frames';
import { enable, turnCamera } from './media';
import { RNCallManager } from './RNCallManager';

export { CallStatus };

type Id = string | number;
type MediaKind = 'video' | 'audio';

/** Between two notices that a call rings here, while none is answered (ms). */
const NOTICE = 3000;
/** How soon the login is looked for again while the app starts for a call (ms). */
const START = 200;

/** A friend's phone rings for a minute. A call that isn't up by then (ms) has been missed, or has lost its line. */
const PATIENCE = 90_000;
/** Once one has answered, the two hear each other by then (ms), or one of them has lost the other's signals. */
const CONNECT = 30_000;
/** A broken connection comes back soon (ms), or never. Some browsers never call it failed. */
const RETURN: Record<string, number | undefined> = { disconnected: 30_000, failed: 15_000 };
/** Where the server has taken an answer already, the two hear each other by then (ms), or the caller has gone. */
const SOON = 10_000;
/** By then (ms) the other side of two crossing calls has given up its own. */
const CROSSING = 3000;

/** The one call of this phone. */
interface Call {
  callId: Id | null;
  callRole: '' | 'caller' | 'callee';
  callPhase: CallPhase;
  peerRef: PeerHolder | null;
  /** How the caller has described itself. */
  remoteOffer: Description | null;
  /** Ways to reach the caller, until somebody has answered. */
  pendingCandidates: string[];
  /** The call has been asked for under this id. */
  uuid?: string;
  /** Whom the user calls. */
  toId?: Id;
  /** The server may still hold a call that the user has given up, and refuse this one for it. */
  mayAskAgain?: boolean;
  /**
   * Until then the server may hold a call whose id a lost line has kept from this phone. Some servers know it when it is
   * asked for again; others take its caller for busy.
   */
  heldUntil?: number;
  /** What this phone says may be the second time that the server hears it: its refusal says nothing. */
  isRepeated?: boolean;
  /** Their call to this phone, which began at the same moment. */
  crossing?: CallInfo;
  /** Ends the wait for the two to hear each other. */
  stopWaiting?: () => void;
  /** Ends the wait for a broken connection to come back. */
  stopHoping?: () => void;
}

const none = (): Call => ({
  callId: null,
  callRole: '',
  callPhase: CallStatus.CALL_CONNECTING,
  peerRef: null,
  remoteOffer: null,
  pendingCandidates: [],
});

let call = none();
let hasVideo = true;
/** How the two sides find each other, as the last call's screen gave it. */
let ways: IceConfig | null | undefined;
/** Calls that were asked for and have no reply yet, oldest first: the server answers in their order. */
let asked: string[] = [];
/**
 * Those that were given up before the server had named them, and when. On the next line they are asked for again, to be
 * cancelled: else the server takes their caller for busy.
 */
const givenUp = new Map<string, number>();
/** No server holds for longer a call that nobody has ended (ms). */
const HELD = 60_000;
const isGivenUp = (uuid: string) => elapsed() - (givenUp.get(uuid) ?? -Infinity) < HELD;
/** Holders whose call is over: their view may go later. */
const left = new WeakSet<PeerHolder>();
/** What waits until no call is left. */
let afterwards: (() => void)[] = [];

const state = () => appBridge.store!.getState();
const rtcState = () => state().webRTC;
const dispatch = (action: { type: string }) => void appBridge.store?.dispatch(action);
const setStatus = (status: string) => dispatch(WebRTCActions.setCallStatus(status));
const localMedia = () => rtcState().localStream as Media | null;

const isIdle = () => !call.callId && !call.peerRef && !rtcState().callStatus && !rtcState().localStream;
const isOurs = ({ callId }: CallFrame) => callId === undefined || sameId(callId, call.callId);

/** JSON text, or the record itself. */
const read = <Value>(text: unknown) => (typeof text === 'string' ? JSON.parse(text) : text) as Value;

/** How far a call is. A late signal doesn't take it back. */
const STEPS: CallPhase[] = [CallStatus.CALL_CONNECTING, CallStatus.CALL_RING, CallStatus.CALL_IN_CALL];
function advance(phase: CallPhase, status: CallPhase) {
  if (STEPS.indexOf(phase) < STEPS.indexOf(call.callPhase) || isOver(call.callPhase)) return false;
  call.callPhase = phase;
  setStatus(status);
  return true;
}

/** The other side or the server has ended the call. Its screen closes with it. */
function finish(status: CallPhase) {
  callAudio.stopRingtone();
  const hasBegun = Boolean(rtcState().callStatus);
  if (hasBegun) {
    call.callPhase = status;
    setStatus(status);
  }
  // Until somebody has taken it, no screen is there to clean up.
  if (!hasBegun || (!call.callRole && !RNCallManager.isAnswered())) clean();
}

function fail(words = 'Cuộc gọi chưa kết nối được, bạn thử lại nhé') {
  Toast.show(words);
  callAudio.stopRingtone();
  // Who has talked hangs up: that is how the server knows the end of a talk.
  if (call.callPhase !== CallStatus.CALL_IN_CALL) call.callPhase = CallStatus.CALL_FAILED;
  setStatus(CallStatus.CALL_FAILED);
}

/** A call that nobody ends is not to stay with camera and microphone on. */
function awaitTalk(patience = PATIENCE) {
  call.stopWaiting?.();
  call.stopWaiting = callScreen.after(patience, () => (ringsHereStill() ? clean() : fail()));
}

/** What the line's end and its return mean for the call. */
let stopWatching: (() => void) | undefined;
let isOnline = false;
function watchLine() {
  stopWatching ??= appBridge.store?.subscribe(() => {
    const { isLoggedIn } = state().websocket;
    if (isLoggedIn === isOnline) return;
    isOnline = isLoggedIn;
    if (!isOnline) {
      call.isRepeated = true;
      if (call.uuid && call.callId === null && asked.includes(call.uuid) && !CallCommand.isWaiting(call.uuid))
        call.heldUntil = elapsed() + HELD;
    }
    // What was asked for on the old line has no reply any more. The wanted call is asked for again.
    if (hasUserLeft()) givenUp.clear();
    asked = asked.filter((uuid) => uuid === call.uuid || CallCommand.isWaiting(uuid) || isGivenUp(uuid));
    // Its caller may have given up while nobody could say so.
    if (isOnline && ringsHereStill() && !rtcState().ringing) {
      dispatch(WebRTCActions.setRingingState(call.callId));
      void tellRinging(call.callId!);
    }
  });
}

const ringsHereStill = () => Boolean(call.callId) && !call.callRole && !RNCallManager.isAnswered();

function connect(holder: PeerHolder, role: 'caller' | 'callee'): Peer {
  const own = () => holder.current === peer;
  const peer: Peer = rtc.connect(ways, {
    onIce(ice) {
      const isUp = ice === 'connected' || ice === 'completed';
      if (isUp && !isOver(call.callPhase) && !isOver(rtcState().callStatus)) {
        call.stopWaiting?.();
        setStatus(CallStatus.CALL_IN_CALL);
      }
      if (ice === 'disconnected') callAudio.stopRingtone();
      dispatch(WebRTCActions.setInterrupted(ice === 'disconnected' || ice === 'failed'));
      call.stopHoping?.();
      const patience = RETURN[ice];
      const words = 'Mất kết nối với người kia, cuộc gọi đã kết thúc';
      call.stopHoping = patience ? callScreen.after(patience, () => own() && fail(words)) : undefined;
    },
    onCandidate(candidate) {
      const text = JSON.stringify(candidate);
      if (role === 'caller' && call.callPhase !== CallStatus.CALL_IN_CALL) call.pendingCandidates.push(text);
      else CallCommand.candidate(call.callId, text);
    },
    onMedia: (media) => dispatch(WebRTCActions.setRemoteStream(media)),
  });
  holder.current?.close();
  holder.current = peer;
  return peer;
}

/** False when the user has left meanwhile, null when camera or microphone can't be had. */
async function startWebcam(
  holder: PeerHolder,
  config: IceConfig | null | undefined,
  role: 'caller' | 'callee',
  video = true,
  toId?: Id,
): Promise<boolean | null> {
  left.delete(holder);
  /** The very person whom the user calls rings here at this moment. */
  let met: CallInfo | null = null;
  // Who calls somebody while another one rings, or from within a call, is done with that one.
  if (role === 'caller' && !isIdle()) {
    const { callInfo } = rtcState();
    met = ringsHereStill() && toId !== undefined && sameId(callInfo?.caller?.id, toId) ? callInfo : null;
    // That one is going to be answered.
    if (met) forget();
    else clean();
  }
  ways = config;
  const peer = connect(holder, role);
  call.peerRef = holder;
  if (role === 'caller') Object.assign(call, { callRole: role, toId, crossing: met ?? undefined });
  const media = await getStream(true, video);
  // The user has left while the camera opened.
  if (holder.current !== peer) {
    if (media) rtc.release(media);
    return false;
  }
  if (!media) return null;
  if (!video) enable(media.getVideoTracks(), false);
  peer.add(media);
  dispatch(WebRTCActions.setLocalStream(media));
  return true;
}

/** Null when camera or microphone can't be had. Who only wants to talk needs no camera. */
async function getStream(front = true, video = true): Promise<Media | null> {
  try {
    return await rtc.open({ front, video: true });
  } catch {
    return video ? null : rtc.open({ front, video: false }).catch(() => null);
  }
}

function ask() {
  call.uuid = CallCommand.call(call.toId!, hasVideo ? 'VIDEO' : 'AUDIO');
  asked.push(call.uuid);
}

function startCall(holder: PeerHolder, toId: Id, media: MediaKind = 'video') {
  call.peerRef = holder;
  call.callRole = 'caller';
  call.toId = toId;
  hasVideo = media === 'video';
  // Whoever answers shows themselves in the same way, until they say otherwise.
  dispatch(WebRTCActions.setVideo(hasVideo));
  callAudio.start(media);
  if (call.crossing) return void takeOver(call.crossing);
  call.mayAskAgain = asked.some(isGivenUp);
  ask();
  watchLine();
  awaitTalk();
  return undefined;
}

async function joinCall(holder: PeerHolder, _channel: string, callId: Id, media: MediaKind = 'video') {
  if (!sameId(callId, call.callId)) return;
  call.peerRef = holder;
  call.callRole = 'callee';
  callAudio.start(media);
  await sendAnswer(holder, callId);
}

async function sendAnswer(holder: PeerHolder, callId: Id) {
  const { remoteOffer } = call;
  const peer = holder.current;
  if (!remoteOffer || !peer) return;
  setStatus(CallStatus.CALL_ANSWERING);
  const answer = await peer.answer(remoteOffer);
  if (holder.current !== peer) return;
  CallCommand.answer(callId, JSON.stringify(answer));
  awaitTalk(CONNECT);
}

/**
 * Ends the call on this phone and leaves nothing of it. What it sets off calls it again and finds no call. `holder`: the
 * view that goes; its call may have made way for another one before.
 */
function clean(holder?: PeerHolder) {
  if (holder && (left.has(holder) || (call.peerRef && call.peerRef !== holder))) {
    holder.current?.close();
    holder.current = null;
    return;
  }
  const { callId, localStream, ringing } = rtcState();
  const { callPhase, callRole, peerRef, uuid, crossing } = call;
  if (crossing && !sameId(crossing.callId, call.callId)) CallCommand.reject(crossing.callId);
  call.stopWaiting?.();
  call.stopHoping?.();
  call = none();
  callAudio.stopRingtone();
  callAudio.stop();
  callAudio.keepScreenOn(false);
  if (uuid && CallCommand.isWaiting(uuid)) {
    CallCommand.drop(uuid);
    asked = asked.filter((one) => one !== uuid);
  } else if (uuid && asked.includes(uuid)) givenUp.set(uuid, elapsed());
  peerRef?.current?.close();
  if (peerRef) {
    peerRef.current = null;
    left.add(peerRef);
  }
  if (localStream) rtc.release(localStream as Media);
  dispatch(WebRTCActions.setLocalStream(null));
  dispatch(WebRTCActions.setRemoteStream(null));
  dispatch(WebRTCActions.setInterrupted(false));
  dispatch(WebRTCActions.setAudio(true));
  if (ringing) dispatch(WebRTCActions.setRingingState(null));
  if (callId) {
    dispatch(WebRTCActions.setCallId(null));
    if (callPhase === CallStatus.CALL_IN_CALL) CallCommand.hangup(callId);
    else if (callRole === 'caller') CallCommand.cancel(callId);
    else CallCommand.reject(callId);
  }
  setStatus('');
  RNCallManager.release();
  const waiting = afterwards;
  afterwards = [];
  for (const run of waiting) run();
}

/** Ends the call here without a word to the server: it goes on elsewhere. */
function forget() {
  dispatch(WebRTCActions.setCallId(null));
  clean();
}

/** Whose calls came here has logged out. While the app starts, nobody is known yet, which says nothing. */
const hasUserLeft = () => {
  const { userInfo, lastUserId } = state().account;
  return !userInfo.apiSecret && lastUserId !== undefined;
};

/** Says that the call rings here until the server has answered, or the call has ended. */
async function tellRinging(callId: Id) {
  while (sameId(rtcState().ringing, callId)) {
    if (!GlobalSettings.ApiSecret) {
      if (hasUserLeft()) return clean();
      await sleep(START);
      continue;
    }
    const reply = await CallApi.ringing(callId);
    if (!sameId(rtcState().ringing, callId)) return;
    if (reply.answered !== false) {
      dispatch(WebRTCActions.setRingingState(null));
      return handleWSMessage({ ...reply, command: 'ringing', callId });
    }
    await sleep(NOTICE);
  }
}

/** `isUp`: the phone's call screen has come with the push. */
function announce(frame: CallInfo, isUp = false) {
  const callId = frame.callId ?? null;
  if (!callId || sameId(callId, call.callId)) return;
  if (hasUserLeft()) return void RNCallManager.refuse(frame);
  const caller = frame.caller?.id;
  if (
    caller !== undefined &&
    call.callRole === 'caller' &&
    sameId(caller, call.toId) &&
    !rtcState().remoteStream
  )
    return cross(frame);
  // Who calls again has given up the first call, though this phone hasn't heard of it.
  if (caller !== undefined && ringsHereStill() && sameId(caller, rtcState().callInfo?.caller?.id)) clean();
  if (!isIdle()) {
    CallCommand.reject(callId);
    RNCallManager.refuse(frame);
    return;
  }
  call.callId = callId;
  hasVideo = Boolean(frame.hasVideo);
  dispatch(WebRTCActions.setCallId(callId));
  dispatch(WebRTCActions.setVideo(hasVideo));
  dispatch(WebRTCActions.setCallInfo(frame));
  dispatch(WebRTCActions.setRingingState(callId));
  RNCallManager.init({
    declined: () => clean(),
    settled: forget,
    muted: (next) => rtcState().audio === next && mute(next),
  });
  watchLine();
  awaitTalk();
  void ring(frame, callId, isUp);
}

/** Two friends call each other at the same moment: the call with the lower id goes on, and the other one makes way. */
function cross(frame: CallInfo) {
  RNCallManager.refuse(frame);
  const { callId: own } = call;
  // Until the own call has its id, nobody can say.
  if (own === null) call.crossing = frame;
  else if (Number(own) > Number(frame.callId)) void takeOver(frame);
  else callScreen.after(CROSSING, () => CallCommand.reject(frame.callId));
}

/** The user's own call becomes the answer to theirs. */
async function takeOver(frame: CallInfo) {
  const { callId: own, peerRef: holder, toId } = call;
  const callId = frame.callId!;
  if (own !== null) CallCommand.cancel(own);
  call.stopWaiting?.();
  call = { ...none(), callId, callRole: 'callee', peerRef: holder, toId };
  callAudio.stopRingtone();
  awaitTalk();
  dispatch(WebRTCActions.setCallId(callId));
  dispatch(WebRTCActions.setVideo(Boolean(frame.hasVideo)));
  setStatus(CallStatus.CALL_CONNECTING);
  const isWanted = () => sameId(callId, call.callId) && call.peerRef === holder && Boolean(holder?.current);
  let reply = await CallApi.ringing(callId);
  while (isWanted() && reply.answered === false) {
    await sleep(NOTICE);
    reply = await CallApi.ringing(callId);
  }
  if (!isWanted()) return;
  if (reply.result !== 'success') return fail();
  call.remoteOffer = read(reply.offer);
  // The own line has made an offer of its own: another one answers.
  const peer = connect(holder!, 'callee');
  const media = localMedia();
  if (media) peer.add(media);
  await sendAnswer(holder!, callId);
}

async function ring(frame: CallInfo, callId: Id, isUp: boolean) {
  if (await RNCallManager.displayIncomingCallNow(frame, isUp)) await tellRinging(callId);
  else if (sameId(callId, call.callId)) clean();
}

/** The reply to a call that was asked for. */
async function placed(frame: CallFrame) {
  const { callId = null } = frame;
  // Said twice.
  if (callId !== null && sameId(callId, call.callId)) return undefined;
  const uuid = asked.shift();
  const isWanted = uuid !== undefined && uuid === call.uuid;
  const isAccepted = frame.result === 'success' && callId !== null;
  const left = uuid === undefined ? undefined : givenUp.get(uuid);
  if (uuid !== undefined) givenUp.delete(uuid);
  // The user has given up meanwhile: the other phone must not ring for nobody.
  if (!isWanted) {
    if (isAccepted) CallCommand.cancel(callId);
    else if (left !== undefined) call.heldUntil = left + HELD;
    return undefined;
  }
  const { crossing } = call;
  // A server may refuse to call somebody who is calling.
  if (!isAccepted && call.mayAskAgain && !crossing) {
    call.mayAskAgain = false;
    return ask();
  }
  if (!isAccepted && !crossing && elapsed() < (call.heldUntil ?? 0)) {
    await sleep(NOTICE);
    return call.uuid === uuid && ask();
  }
  if (!isAccepted) return crossing ? takeOver(crossing) : fail();
  dispatch(WebRTCActions.setCallId(callId));
  call.callId = callId;
  call.crossing = undefined;
  if (crossing) cross(crossing);
  if (!sameId(call.callId, callId)) return;
  setStatus(CallStatus.CALL_CONNECTING);
  const peer = call.peerRef?.current;
  const offer = await peer?.offer();
  if (offer && call.peerRef?.current === peer) CallCommand.offer(callId, JSON.stringify(offer));
}

async function answered(frame: CallFrame) {
  const peer = call.peerRef?.current;
  if (!isOurs(frame) || call.callRole !== 'caller' || !peer) return;
  const answer = read<Description>(frame.answer);
  if (call.callPhase !== CallStatus.CALL_IN_CALL) advance(CallStatus.CALL_IN_CALL, CallStatus.CALL_ANSWERING);
  if (!(await peer.accept(answer)) || call.peerRef?.current !== peer) return;
  callAudio.stopRingtone();
  if (rtcState().callStatus !== CallStatus.CALL_IN_CALL) awaitTalk(CONNECT);
  // Until the call had an id, nobody could be told that the camera was turned on or off.
  const shows = showsVideo(localMedia());
  if (shows !== hasVideo) CallCommand.cameraStatus(call.callId, shows ? 'camera_on' : 'camera_off');
  for (const candidate of call.pendingCandidates.splice(0)) CallCommand.candidate(call.callId, candidate);
}

/** The server's word on a call that rings here. */
function ringsHere(frame: CallFrame) {
  if (!call.callId || !isOurs(frame) || call.callRole) return;
  // It was over before the push had come.
  if (frame.result !== 'success') return clean();
  call.remoteOffer = read(frame.offer);
  advance(CallStatus.CALL_RING, CallStatus.CALL_RING);
}

const hasPet = ({ pet }: CallFrame) => Number(pet) === 1;

/** Every signal of the chat host about a call. */
async function handleWSMessage(frame: CallFrame): Promise<void> {
  const isRefused = frame.result !== undefined && frame.result !== 'success';
  switch (frame.command) {
    case 'onCall':
      return announce(frame);
    case 'call':
      await placed(frame);
      return;
    case 'offer':
      if (!call.callId || !isOurs(frame)) return;
      if (isRefused && !call.isRepeated) fail();
      else if (!isRefused) advance(CallStatus.CALL_CONNECTING, CallStatus.CALL_CONNECTING);
      return;
    case 'onRinging':
      if (!call.callId || !isOurs(frame) || call.callRole !== 'caller') return;
      if (call.callPhase !== CallStatus.CALL_IN_CALL && advance(CallStatus.CALL_RING, CallStatus.CALL_RING))
        callAudio.startRingtone();
      return;
    case 'ringing':
      return ringsHere(frame);
    case 'onAnswer':
      return answered(frame);
    case 'answer':
      if (!call.callId || !isOurs(frame)) return;
      // Said again on another line it comes second, and the two hear each other already.
      if (isRefused && rtcState().callStatus !== CallStatus.CALL_IN_CALL)
        return call.isRepeated ? awaitTalk(SOON) : fail();
      if (!isOver(call.callPhase)) call.callPhase = CallStatus.CALL_IN_CALL;
      return;
    case 'candidate':
      if (call.callId && isOurs(frame) && frame.candidate)
        call.peerRef?.current?.reach(read<object>(frame.candidate));
      return;
    case 'onCameraStatus':
      if (call.callId && isOurs(frame)) dispatch(WebRTCActions.setVideo(frame.status === 'camera_on'));
      return;
    default:
  }

  const end = ENDS[String(frame.command)];
  if (!end) return;
  if (call.callId && isOurs(frame)) finish(end);
  // The reward opens over what the user comes back to.
  if (end !== CallStatus.CALL_HANGUP || !hasPet(frame)) return;
  if (isIdle()) void showPetReward();
  else afterwards.push(() => void showPetReward());
}

const ENDS: Record<string, CallPhase | undefined> = {
  onReject: CallStatus.CALL_REJECT,
  reject: CallStatus.CALL_REJECT,
  onHangup: CallStatus.CALL_HANGUP,
  hangup: CallStatus.CALL_HANGUP,
  onCancel: CallStatus.CALL_CANCEL,
  cancel: CallStatus.CALL_CANCEL,
  onNoAnswer: CallStatus.CALL_FAILED,
  onCallFailed: CallStatus.CALL_FAILED,
  failed: CallStatus.CALL_FAILED,
};

const showsVideo = (media: unknown) => {
  const tracks = (media as Media | null)?.getVideoTracks() ?? [];
  return tracks.some(({ enabled }) => enabled);
};

/** Before camera and microphone are open it is only a wish. */
function mute(muted: boolean) {
  dispatch(WebRTCActions.setAudio(!muted));
  const media = localMedia();
  if (!media) return;
  enable(media.getAudioTracks(), !muted);
  CallCommand.speakerStatus(call.callId, muted ? 'speaker_off' : 'speaker_on');
}

/** The calls between users: their signals, their media and how they end. */
const WebRTCWSUtil = {
  startWebcam,
  getStream,
  startCall,
  joinCall,
  clean,
  handleWSMessage,
  announce,

  /** Whether an own signal that may have been lost still counts. */
  holds({ command, uuid, callId }: CallFrame) {
    if (ENDS[String(command)]) return true;
    if (command === 'call') return isGivenUp(String(uuid)) || (uuid === call.uuid && call.callId === null);
    const isUp = rtcState().callStatus === CallStatus.CALL_IN_CALL;
    return sameId(callId, call.callId) && !isUp && !isOver(call.callPhase);
  },

  setMute(muted: boolean) {
    mute(muted);
    RNCallManager.mute(muted);
  },
  /** False when there is no camera to turn on. */
  toggleCamera(on: boolean) {
    const tracks = localMedia()?.getVideoTracks() ?? [];
    enable(tracks, on);
    for (const _ of tracks) CallCommand.cameraStatus(call.callId, on ? 'camera_on' : 'camera_off');
    return tracks.length > 0;
  },
  switchCamera() {
    const media = localMedia();
    if (media) turnCamera(media, call.peerRef?.current);
  },
  loudSperker(on: boolean) {
    callAudio.speaker(on);
    RNCallManager.speaker(on);
  },
  keepScreenOn: (on: boolean) => callAudio.keepScreenOn(on),

  hasVideo: () => hasVideo,
  setVideo(value: boolean) {
    hasVideo = value;
  },
  isRemoteVideo: () => showsVideo(rtcState().remoteStream),
  isLocalVideo: () => showsVideo(rtcState().localStream),
};

export default WebRTCWSUtil;
