import { callAudio } from '@/platform/callAudio';
import type { IceConfig, PeerHolder } from '@/platform/rtc/types';
import { appBridge } from '@/services/appBridge';
import { showPetReward } from '@/services/showPetReward';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { askedCalls } from './askedCalls';
import { CallCommand } from './CallCommand';
import { CallStatus } from './CallStatus';
import type { CallFrame, CallInfo } from './frames';
import { endOf, hasUserLeft, makeCall, tidyUp, type Call } from './makeCall';
import {
  closeLine,
  dispatch,
  enable,
  getStream,
  localMedia,
  rtcState,
  showsVideo,
  turnCamera,
} from './media';
import { RNCallManager } from './RNCallManager';

export { CallStatus };

type Id = string | number;
type MediaKind = 'video' | 'audio';

/** The one call of this phone, also when it is over. */
let call: Call | undefined;
let hasVideo = true;
/** Views whose call has begun. It may have made way for another one before they go. */
const begun = new WeakSet<PeerHolder>();

const isIdle = () => (!call || call.isGone()) && !rtcState().callStatus && !rtcState().localStream;
const ringsFrom = (person: Id | undefined) =>
  person !== undefined && call?.ringsHere() && call.isWith(person);
/** This phone still waits for the line to them. */
const hasLost = (person: Id | undefined) =>
  person !== undefined && rtcState().isInterrupted && call?.isWith(person);

/** What the line's end and its return mean for the calls. */
let stopWatching: (() => void) | undefined;
let isOnline = false;
function watchLine() {
  stopWatching ??= appBridge.store?.subscribe(() => {
    // The server takes no signal from here any more: only who talks already needs none.
    if (hasUserLeft() && rtcState().callStatus !== CallStatus.CALL_IN_CALL) call?.end(true);
    const { isLoggedIn } = appBridge.store!.getState().websocket;
    if (isLoggedIn === isOnline) return;
    isOnline = isLoggedIn;
    if (!isOnline) call?.repeat();
    askedCalls.changeLine(isOnline, !hasUserLeft());
    // Its caller may have given up while nobody could say so.
    const { callId, ringing } = rtcState();
    if (!isOnline || !call?.ringsHere() || ringing) return;
    dispatch(WebRTCActions.setRingingState(callId));
    void call.ring();
  });
}

/**
 * Ends the call on this phone and leaves nothing of it. What it sets off calls it again and finds no call. `holder`: the
 * view that goes.
 */
function clean(holder?: PeerHolder) {
  const view = call?.view();
  if (holder && (view ? view !== holder : begun.has(holder))) closeLine(holder);
  else if (call && !call.isGone()) call.end();
  else tidyUp();
}

/** False when the user has left meanwhile, null when camera or microphone can't be had. */
async function startWebcam(
  holder: PeerHolder,
  config: IceConfig | null | undefined,
  role: 'caller' | 'callee',
  video = true,
  toId?: Id,
): Promise<boolean | null> {
  if (role === 'caller') {
    // The very person whom the user calls rings here at this moment, and is going to be answered.
    const met = ringsFrom(toId) ? rtcState().callInfo : null;
    // Who calls somebody while another one rings, or from within a call, is done with that one.
    if (met) call!.end(true);
    else if (!isIdle()) clean();
    call = makeCall({ toId });
    if (met) call.cross(met);
  }
  if (!call || call.isGone()) return false;
  begun.add(holder);
  return call.open(holder, config, video);
}

function startCall(_holder: PeerHolder, toId: Id, media: MediaKind = 'video') {
  hasVideo = media === 'video';
  // Whoever answers shows themselves in the same way, until they say otherwise.
  dispatch(WebRTCActions.setVideo(hasVideo));
  callAudio.start(media);
  watchLine();
  call?.place(toId, hasVideo ? 'VIDEO' : 'AUDIO');
}

async function joinCall(_holder: PeerHolder, _channel: string, callId: Id, media: MediaKind = 'video') {
  if (!call?.isAbout({ callId })) return;
  callAudio.start(media);
  await call.join();
}

/** `isUp`: the phone's call screen has come with the push. */
function announce(frame: CallInfo, isUp = false) {
  const { callId, caller } = frame;
  if (!callId || call?.isAbout(frame)) return;
  if (hasUserLeft()) return void RNCallManager.refuse(frame);
  if (caller?.id !== undefined && call?.isTo(caller.id) && !rtcState().remoteStream) {
    RNCallManager.refuse(frame);
    return call.cross(frame);
  }
  // Who calls again has given up the first call, or their app was closed in it, though this phone hasn't heard of it.
  if (ringsFrom(caller?.id) || hasLost(caller?.id)) call!.end(false, true);
  if (!isIdle()) {
    CallCommand.reject(callId);
    RNCallManager.refuse(frame);
    return;
  }
  call = makeCall({ callId });
  hasVideo = Boolean(frame.hasVideo);
  dispatch(WebRTCActions.setCallId(callId));
  dispatch(WebRTCActions.setVideo(hasVideo));
  dispatch(WebRTCActions.setCallInfo(frame));
  dispatch(WebRTCActions.setRingingState(callId));
  watchLine();
  void showAndRing(call, frame, isUp);
}

async function showAndRing(one: Call, frame: CallInfo, isUp: boolean) {
  RNCallManager.init({
    declined: () => one.end(),
    muted: (next) => rtcState().audio === next && mute(next),
  });
  one.awaitTalk();
  if (await RNCallManager.displayIncomingCallNow(frame, isUp)) await one.ring();
  else one.end();
}

/** Every signal of the chat host about a call. */
async function handleWSMessage(frame: CallFrame): Promise<void> {
  if (frame.command === 'onCall') return announce(frame);
  const isOurs = call?.isAbout(frame);
  if (frame.command === 'call') {
    const { callId = null, result } = frame;
    // A line may say it twice.
    if (callId === null || !isOurs) await askedCalls.answer(result === 'success' ? callId : null);
    return;
  }
  if (isOurs) await call!.hear(frame);
  if (endOf(frame) !== CallStatus.CALL_HANGUP || Number(frame.pet) !== 1) return;
  if (isIdle()) void showPetReward();
  else call?.bringReward();
}

/** Before camera and microphone are open it is only a wish. */
function mute(muted: boolean) {
  dispatch(WebRTCActions.setAudio(!muted));
  const media = localMedia();
  if (!media) return;
  enable(media.getAudioTracks(), !muted);
  CallCommand.speakerStatus(rtcState().callId, muted ? 'speaker_off' : 'speaker_on');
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
  holds(frame: CallFrame) {
    if (endOf(frame)) return true;
    if (frame.command === 'call') return askedCalls.holds(String(frame.uuid));
    return Boolean(call?.isAbout(frame)) && rtcState().callStatus !== CallStatus.CALL_IN_CALL;
  },

  setMute(muted: boolean) {
    mute(muted);
    RNCallManager.mute(muted);
  },
  /** False when there is no camera to turn on. */
  toggleCamera(on: boolean) {
    const tracks = localMedia()?.getVideoTracks() ?? [];
    enable(tracks, on);
    for (const _ of tracks) CallCommand.cameraStatus(rtcState().callId, on ? 'camera_on' : 'camera_off');
    return tracks.length > 0;
  },
  switchCamera() {
    const media = localMedia();
    if (media) turnCamera(media, call?.view()?.current);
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
