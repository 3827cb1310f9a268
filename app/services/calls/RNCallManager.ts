import { AppState } from 'react-native';
import { callScreen } from '@/platform/callScreen';
import type { ShownCall } from '@/platform/callScreen/types';
import { device } from '@/platform/device';
import { randomId } from '@/platform/randomId';
import { appBridge } from '@/services/appBridge';
import { sleep } from '@/utils/sleep';
import type { CallInfo } from './frames';

/** How long a call rings here (ms). */
const PATIENCE = 60_000;
/** How soon the app's screens are looked for again while it starts (ms). */
const START = 100;
/** An app that may come forward by itself has done so by then (ms). */
const FORWARD = 3000;

/** The call that the phone's own call screen shows. */
let shown: { call: ShownCall; isAnswered: boolean; stopTimer: () => void; takeBack?: () => void } | null =
  null;
/** What happened there before the call's record had reached the app: a push may start the app's code. */
let early: { uuid: string; replay: (uuid: string) => void } | null = null;
let stopListening: (() => void) | undefined;
let told = { declined() {}, muted(_muted: boolean) {} };

// An iPhone writes them in capitals.
const isShown = (uuid: string) => shown?.call.uuid === uuid.toLowerCase();

/** A call may be answered before the app has a screen. */
function openCall(uuid: string) {
  if (!isShown(uuid)) return;
  if (appBridge.rootNavigation?.isReady()) appBridge.NavigatorUtil?.navigate('AnswerCallScreen');
  else setTimeout(() => openCall(uuid), START);
}

function onAnswerCallAction(uuid: string) {
  if (!shown) early = { uuid: uuid.toLowerCase(), replay: onAnswerCallAction };
  // Another call came while this one goes on.
  else if (!isShown(uuid)) callScreen.end(uuid);
  if (!shown || !isShown(uuid)) return;
  if (shown.isAnswered) return;
  shown.isAnswered = true;
  shown.stopTimer();
  openCall(uuid);
  callScreen.handOver(uuid);
  const { call } = shown;
  if (device.os === 'android')
    shown.stopTimer = callScreen.after(
      FORWARD,
      () => isShown(uuid) && !isSeen() && void noticeUntilSeen(call),
    );
}

function onEndCallAction(uuid: string) {
  if (!shown) early = { uuid: uuid.toLowerCase(), replay: onEndCallAction };
  if (!shown || !isShown(uuid)) return;
  // On Android an answered call goes on in the app, whose own button ends it.
  if (shown.isAnswered && device.os === 'android') return;
  told.declined();
}

const isSeen = () => AppState.currentState === 'active' && Boolean(appBridge.rootNavigation?.isReady());

/** False when the user doesn't let the app show its calls as the phone does. */
async function showIfAllowed(call: ShownCall) {
  const isAllowed = device.os !== 'android' || (await callScreen.isAllowed());
  if (!isAllowed && isShown(call.uuid) && !(await callScreen.allow().catch(() => false))) return false;
  // It may be over by now.
  if (isShown(call.uuid)) callScreen.show(call);
  return true;
}

/** Newer Android phones let no app come forward by itself: a notice rings until the user comes. */
async function noticeUntilSeen(call: ShownCall) {
  const takeBack = callScreen.announce(call);
  if (shown) shown.takeBack = takeBack;
  while (isShown(call.uuid) && !isSeen()) await sleep(START);
  takeBack();
}

/** The question needs a screen. */
async function ringUntilSeen(call: ShownCall) {
  await noticeUntilSeen(call);
  if (!(await showIfAllowed(call)) && isShown(call.uuid)) told.declined();
}

const toShow = ({ caller, callerName, type }: CallInfo, uuid: string): ShownCall => ({
  uuid,
  phone: caller?.phone ?? '',
  name: callerName || 'Unknown',
  type,
  hasVideo: type === 'VIDEO',
});

/** The caller's phone has named the call. An iPhone ends an app that names one in any other form. */
const idOf = ({ uuid }: CallInfo) =>
  typeof uuid === 'string' && /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(uuid) ? uuid : undefined;

/** Calls on the phone's own call screen. One at a time: what happens to any other there changes nothing here. */
export const RNCallManager = {
  /**
   * `declined`: the user has ended the call there, or nobody has taken it. `muted`: they have switched the microphone
   * there.
   */
  init(listener: typeof told) {
    told = listener;
    stopListening ??= callScreen.listen({
      onAnswer: onAnswerCallAction,
      onEnd: onEndCallAction,
      onMute: (uuid, muted) => isShown(uuid) && told.muted(muted),
    });
  },

  destroy() {
    stopListening?.();
    stopListening = undefined;
  },

  /**
   * The phone rings from now on; `isUp`: its call screen has come with the push already. False when the user doesn't
   * let the app show its calls there.
   */
  async displayIncomingCallNow(frame: CallInfo, isUp = false): Promise<boolean> {
    shown?.stopTimer();
    const named = idOf(frame);
    const uuid = (named ?? randomId()).toLowerCase();
    const stopTimer = callScreen.after(
      PATIENCE,
      () => isShown(uuid) && !shown?.isAnswered && told.declined(),
    );
    const call = toShow(frame, uuid);
    shown = { call, isAnswered: false, stopTimer };
    const before = early;
    early = null;
    if (before?.uuid === uuid) before.replay(uuid);
    if ((isUp && named) || before?.uuid === uuid) return true;
    if (isSeen() || device.os !== 'android' || (await callScreen.isAllowed())) return showIfAllowed(call);
    if (isShown(uuid)) void ringUntilSeen(call);
    return true;
  },

  /** A new id for the phones' call screens. */
  getCurrentCallId: () => randomId(),

  isAnswered: () => Boolean(shown?.isAnswered),

  speaker: (on: boolean) => shown?.isAnswered && callScreen.speaker(shown.call.uuid, on),
  mute: (muted: boolean) => shown?.isAnswered && callScreen.mute(shown.call.uuid, muted),

  /**
   * The call is over, whoever ended it. One that was declined there is no longer on the phone's call screen.
   * `isFollowed`: the next one has come, and an iPhone shows it already.
   */
  release(isFollowed = false) {
    const uuid = shown?.call.uuid;
    shown?.stopTimer();
    shown?.takeBack?.();
    if (shown && !shown.isAnswered) callScreen.miss(shown.call.uuid);
    shown = null;
    if (!isFollowed) callScreen.endAll();
    else if (uuid) callScreen.end(uuid);
  },

  /** Sends a call away that came while another one goes on. */
  refuse(frame: CallInfo) {
    const uuid = idOf(frame);
    return uuid && callScreen.end(uuid);
  },
};
