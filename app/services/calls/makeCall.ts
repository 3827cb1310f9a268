import { callAudio } from '@/platform/callAudio';
import { callScreen } from '@/platform/callScreen';
import { rtc } from '@/platform/rtc';
import type { Description, IceConfig, PeerHolder } from '@/platform/rtc/types';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { CallApi } from '@/services/api/CallApi';
import { appBridge } from '@/services/appBridge';
import { showPetReward } from '@/services/showPetReward';
import { Toast } from '@/services/Toast';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { sameId } from '@/utils/sameId';
import { sleep } from '@/utils/sleep';
import { askedCalls } from './askedCalls';
import { CallCommand } from './CallCommand';
import { CallStatus, type CallPhase } from './CallStatus';
import type { CallFrame, CallInfo } from './frames';
import { dispatch, enable, getStream, letGo, localMedia, rtcState, setStatus, showsVideo } from './media';
import { RNCallManager } from './RNCallManager';

type Id = string | number;
type Kind = 'VIDEO' | 'AUDIO';

/** A friend's phone rings for a minute. A call that isn't up by then (ms) has been missed, or has lost its line. */
const PATIENCE = 90_000;
/** Once one has answered, the two hear each other by then (ms), or one of them has lost the other's signals. */
const CONNECT = 30_000;
/** Where the server has taken an answer already, they hear each other by then (ms), or the caller has gone. */
const SOON = 10_000;
/** A broken connection comes back soon (ms), or never. Some browsers never call it failed. */
const RETURN: Record<string, number | undefined> = { disconnected: 30_000, failed: 15_000 };
/** By then (ms) the other side of two crossing calls has given up its own. */
const CROSSING = 3000;
/** How soon the server is asked the same again, while it has no answer (ms). */
const AGAIN = 3000;
/** How soon the login is looked for again while the app starts for a call (ms). */
const START = 200;

/** How far a call is. No signal takes it back, and none that comes late changes one that is over. */
const PHASES = ['asking', 'offering', 'ringing', 'talking', 'over'] as const;
type Phase = (typeof PHASES)[number];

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
export const endOf = ({ command }: CallFrame) => ENDS[String(command)];

const isUp = () => rtcState().callStatus === CallStatus.CALL_IN_CALL;

/** JSON text, or the record itself. */
const read = <Value>(text: unknown) => (typeof text === 'string' ? JSON.parse(text) : text) as Value;

/** Whose calls came here has logged out, or in elsewhere. While the app starts, nobody is known yet, which says nothing. */
export const hasUserLeft = () => {
  const { userInfo, lastUserId, isElsewhere } = appBridge.store!.getState().account;
  return isElsewhere || (!userInfo.apiSecret && lastUserId !== undefined);
};

/** Leaves nothing of any call on this phone. */
export function tidyUp(holder?: PeerHolder | null, isFollowed = false) {
  callAudio.stopRingtone();
  callAudio.stop();
  callAudio.keepScreenOn(false);
  letGo(holder);
  dispatch(WebRTCActions.setInterrupted(false));
  dispatch(WebRTCActions.setAudio(true));
  dispatch(WebRTCActions.setRingingState(null));
  setStatus('');
  RNCallManager.release(isFollowed);
}

export type Call = ReturnType<typeof makeCall>;

/** A call between two friends: the user calls `toId`, or somebody calls them, and the server has named that call (`callId`). */
export function makeCall({ toId, callId = null }: { toId?: Id; callId?: Id | null }) {
  let callRole: 'caller' | 'callee' = callId === null ? 'caller' : 'callee';
  let callPhase: Phase = callId === null ? 'asking' : 'offering';
  /** A screen of the app shows it, and ends it. */
  let isTaken = callId === null;
  /** Nothing of it is left on this phone. */
  let isGone = false;
  /** Has the line to the other side; the call's view owns it. */
  let peerRef: PeerHolder | null = null;
  let ways: IceConfig | null | undefined;
  /** The user shows themselves, or only talks. */
  let kind: Kind = 'VIDEO';
  /** The caller has been asked for under this id. */
  let uuid = '';
  /** How the caller has described itself. */
  let remoteOffer: Description | null = null;
  /** Ways to reach the caller, until somebody has answered. */
  let pendingCandidates: string[] = [];
  /** Their call to this phone, which began at the same moment. */
  let crossing: CallInfo | null = null;
  /** What this phone says may be the second time that the server hears it: its refusal says nothing. */
  let isRepeated = false;
  let hasTalked = false;
  let bringsReward = false;
  let stopWaiting = () => {};
  let stopHoping = () => {};

  const isCaller = () => callRole === 'caller';
  const isOver = () => callPhase === 'over';
  const hasScreen = () => isTaken || RNCallManager.isAnswered();

  function advance(next: Phase, status: CallPhase) {
    if (PHASES.indexOf(next) <= PHASES.indexOf(callPhase)) return false;
    callPhase = next;
    setStatus(status);
    return true;
  }

  /** Its screen closes with it, and cleans up. */
  function close(status: CallPhase) {
    callAudio.stopRingtone();
    callPhase = 'over';
    setStatus(status);
  }

  function fail(words = 'Cuộc gọi chưa kết nối được, bạn thử lại nhé') {
    Toast.show(words);
    close(CallStatus.CALL_FAILED);
  }

  /** `isElsewhere`: it goes on there, so the server hears nothing. `isFollowed`: it makes way for the next one. */
  function end(isElsewhere = false, isFollowed = false) {
    if (isGone) return;
    isGone = true;
    callPhase = 'over';
    stopWaiting();
    stopHoping();
    askedCalls.leave(uuid);
    if (crossing) CallCommand.reject(crossing.callId);
    if (callId !== null) {
      dispatch(WebRTCActions.setCallId(null));
      // That is how the server knows the end of a talk.
      if (!isElsewhere) CallCommand[hasTalked ? 'hangup' : isCaller() ? 'cancel' : 'reject'](callId);
    }
    tidyUp(peerRef, isFollowed);
    peerRef = null;
    if (bringsReward) void showPetReward();
  }

  /** A call that nobody ends is not to stay with camera and microphone on. */
  function awaitTalk(patience = PATIENCE) {
    stopWaiting();
    stopWaiting = callScreen.after(patience, () => (hasScreen() ? fail() : end()));
  }

  function connect(next: PeerHolder) {
    stopHoping();
    const peer = rtc.connect(ways, {
      onIce(ice) {
        if ((ice === 'connected' || ice === 'completed') && !isOver()) {
          stopWaiting();
          setStatus(CallStatus.CALL_IN_CALL);
        }
        if (ice === 'disconnected') callAudio.stopRingtone();
        dispatch(WebRTCActions.setInterrupted(ice === 'disconnected' || ice === 'failed'));
        stopHoping();
        const patience = RETURN[ice];
        const giveUp = () => !isOver() && fail('Mất kết nối với người kia, cuộc gọi đã kết thúc');
        if (patience) stopHoping = callScreen.after(patience, giveUp);
      },
      onCandidate(candidate) {
        const text = JSON.stringify(candidate);
        if (isCaller() && !hasTalked) pendingCandidates.push(text);
        else CallCommand.candidate(callId, text);
      },
      onMedia: (media) => dispatch(WebRTCActions.setRemoteStream(media)),
    });
    next.current?.close();
    next.current = peer;
    peerRef = next;
    return peer;
  }

  /** False when the user has left meanwhile, null when camera or microphone can't be had. */
  async function open(next: PeerHolder, config: IceConfig | null | undefined, video: boolean) {
    ways = config;
    const peer = connect(next);
    const media = await getStream(true, video);
    if (next.current !== peer) {
      if (media) rtc.release(media);
      return false;
    }
    if (!media) return null;
    if (!video) enable(media.getVideoTracks(), false);
    peer.add(media);
    dispatch(WebRTCActions.setLocalStream(media));
    return true;
  }

  function ask() {
    const isDoubtful = askedCalls.mayBeBusy();
    uuid = CallCommand.call(toId!, kind);
    askedCalls.add({
      uuid,
      async answer(named) {
        if (named !== null) return introduce(named);
        // A server may refuse to call somebody who is calling.
        if (crossing) return makeWay(crossing);
        if (askedCalls.mayBeBusy()) await sleep(AGAIN);
        else if (!isDoubtful) return fail();
        if (!isOver()) ask();
      },
    });
  }

  /** The server knows the call: it hears how this side describes itself. */
  async function introduce(named: Id) {
    const theirs = crossing;
    crossing = null;
    callId = named;
    dispatch(WebRTCActions.setCallId(callId));
    if (theirs) cross(theirs);
    if (!isCaller()) return;
    advance('offering', CallStatus.CALL_CONNECTING);
    const peer = peerRef?.current;
    const own = await peer?.offer();
    if (own && peerRef?.current === peer) CallCommand.offer(callId, JSON.stringify(own));
  }

  /** Two friends call each other at the same moment: the call with the lower id goes on, and the other one makes way. */
  function cross(frame: CallInfo) {
    // Until the own call has its id, nobody can say.
    if (callId === null) crossing = frame;
    else if (Number(callId) > Number(frame.callId)) void makeWay(frame);
    else callScreen.after(CROSSING, () => CallCommand.reject(frame.callId));
  }

  /** The user's own call becomes the answer to theirs. */
  async function makeWay(frame: CallInfo) {
    if (callId !== null) CallCommand.cancel(callId);
    [callId, callRole, callPhase] = [frame.callId!, 'callee', 'offering'];
    crossing = null;
    pendingCandidates = [];
    callAudio.stopRingtone();
    awaitTalk();
    dispatch(WebRTCActions.setCallId(callId));
    dispatch(WebRTCActions.setVideo(Boolean(frame.hasVideo)));
    setStatus(CallStatus.CALL_CONNECTING);
    const reply = await sayRinging();
    if (!reply) return;
    if (reply.result !== 'success') return fail();
    remoteOffer = read(reply.offer);
    // The own line has made an offer of its own: another one answers.
    const peer = connect(peerRef!);
    const media = localMedia();
    if (media) peer.add(media);
    await answer();
  }

  async function answer() {
    const peer = peerRef?.current;
    if (!remoteOffer || !peer) return;
    setStatus(CallStatus.CALL_ANSWERING);
    const own = await peer.answer(remoteOffer);
    if (peerRef?.current !== peer) return;
    CallCommand.answer(callId, JSON.stringify(own));
    awaitTalk(CONNECT);
  }

  /** The other side has answered. */
  async function talk(theirs: Description) {
    const peer = peerRef?.current;
    if (!isCaller() || !peer) return;
    hasTalked = true;
    advance('talking', CallStatus.CALL_ANSWERING);
    if (!(await peer.accept(theirs)) || peerRef?.current !== peer) return;
    callAudio.stopRingtone();
    if (!isUp()) awaitTalk(CONNECT);
    // Until the call had an id, nobody could be told that the camera was turned on or off.
    const shows = showsVideo(localMedia());
    if (shows !== (kind === 'VIDEO')) CallCommand.cameraStatus(callId, shows ? 'camera_on' : 'camera_off');
    for (const candidate of pendingCandidates.splice(0)) CallCommand.candidate(callId, candidate);
  }

  /** The other side or the server has ended it. Until somebody has taken it, no screen is there to clean up. */
  function finish(status: CallPhase) {
    hasTalked = false;
    if (rtcState().callStatus && hasScreen()) close(status);
    else end();
  }

  const signals: Record<string, ((frame: CallFrame, isRefused: boolean) => unknown) | undefined> = {
    offer: (_, isRefused) => isRefused && !isRepeated && fail(),
    onRinging: () => isCaller() && advance('ringing', CallStatus.CALL_RING) && callAudio.startRingtone(),
    ringing(frame) {
      if (isTaken) return;
      // It was over before the push had come.
      if (frame.result !== 'success') return end();
      remoteOffer = read(frame.offer);
      advance('ringing', CallStatus.CALL_RING);
    },
    onAnswer: (frame) => talk(read(frame.answer)),
    answer(_, isRefused) {
      // Said again on another line it comes second, and the two hear each other already.
      if (!isRefused || isUp()) hasTalked = true;
      else if (isRepeated) awaitTalk(SOON);
      else fail();
    },
    candidate: ({ candidate }) => candidate && peerRef?.current?.reach(read<object>(candidate)),
    onCameraStatus: ({ status }) => dispatch(WebRTCActions.setVideo(status === 'camera_on')),
  };

  /** A signal about this very call. */
  async function hear(frame: CallFrame) {
    const ending = endOf(frame);
    const isRefused = frame.result !== undefined && frame.result !== 'success';
    if (ending) finish(ending);
    else await signals[String(frame.command)]?.(frame, isRefused);
  }

  /** It rings here: said until the server has answered, whose word on the call this gives. Null when it is over by then. */
  async function sayRinging(): Promise<CallFrame | null> {
    while (!isOver()) {
      const isKnown = Boolean(GlobalSettings.ApiSecret);
      if (!isKnown && hasUserLeft()) end();
      const reply = isKnown && (await CallApi.ringing(callId!));
      if (reply && reply.answered !== false) return isOver() ? null : { ...reply };
      await sleep(isKnown ? AGAIN : START);
    }
    return null;
  }

  /** Tells the caller that it rings here, and learns how they describe themselves. */
  async function ring() {
    const reply = await sayRinging();
    if (!reply) return;
    dispatch(WebRTCActions.setRingingState(null));
    await hear({ ...reply, command: 'ringing' });
  }

  return {
    open,
    cross,
    hear,
    end,
    awaitTalk,
    ring,
    /** The user calls, and shows themselves or only talks. */
    place(person: Id, next: Kind) {
      toId = person;
      kind = next;
      if (crossing) return void makeWay(crossing);
      ask();
      awaitTalk();
      return undefined;
    },
    /** The user has answered. */
    join() {
      isTaken = true;
      return answer();
    },
    /** What is said from now on may have been heard before. */
    repeat() {
      isRepeated = true;
    },
    /** The reward opens over what the user comes back to. */
    bringReward() {
      bringsReward = true;
    },
    isGone: () => isGone,
    isAbout: (frame: CallFrame) =>
      !isOver() && callId !== null && (frame.callId === undefined || sameId(frame.callId, callId)),
    /** Who is on the other side, whoever has called. */
    isWith: (person: Id) => !isOver() && sameId(person, toId ?? rtcState().callInfo?.caller?.id),
    isTo: (person: Id) => isCaller() && !isOver() && sameId(person, toId),
    ringsHere: () => !isOver() && !hasScreen(),
    view: () => peerRef,
  };
}
