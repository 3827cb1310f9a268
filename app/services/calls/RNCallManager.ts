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

/** The call that the phone's own call screen shows. */
let shown: { uuid: string; isAnswered: boolean; stopTimer: () => void; takeBack?: () => void } | null = null;
/** What happened there before the call's record had reached the app: a push may start the app's code. */
let early: { uuid: string; replay: (uuid: string) => void } | null = null;
let stopListening: (() => void) | undefined;
let declined = () => {};
let settled = () => {};

// An iPhone writes them in capitals.
const isShown = (uuid: string) => shown?.uuid === uuid.toLowerCase();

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
}

function onEndCallAction(uuid: string) {
  if (!shown) early = { uuid: uuid.toLowerCase(), replay: onEndCallAction };
  if (!shown || !isShown(uuid)) return;
  // On Android an answered call goes on in the app, whose own button ends it.
  if (shown.isAnswered && device.os === 'android') return;
  declined();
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

/** The question needs a screen, and Android lets no app come forward by itself: a notice rings until the user comes. */
async function ringUntilSeen(call: ShownCall) {
  const takeBack = callScreen.announce(call);
  if (shown) shown.takeBack = takeBack;
  while (isShown(call.uuid) && !isSeen()) await sleep(START);
  takeBack();
  if (!(await showIfAllowed(call)) && isShown(call.uuid)) declined();
}

/** Calls on the phone's own call screen. One at a time: what happens to any other there changes nothing here. */
export const RNCallManager = {
  /**
   * `whenDeclined`: the user has ended the call there, or nobody has taken it. `whenSettled`: it is another tab's, which
   * has told the server.
   */
  init(whenDeclined: () => void, whenSettled: () => void) {
    declined = whenDeclined;
    settled = whenSettled;
    stopListening ??= callScreen.listen({
      onAnswer: onAnswerCallAction,
      onEnd: onEndCallAction,
      onSettled: (uuid) => isShown(uuid) && !shown?.isAnswered && settled(),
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
    const uuid = (frame.uuid ?? randomId()).toLowerCase();
    const stopTimer = callScreen.after(PATIENCE, () => isShown(uuid) && !shown?.isAnswered && declined());
    shown = { uuid, isAnswered: false, stopTimer };
    const before = early;
    early = null;
    if (before?.uuid === uuid) before.replay(uuid);
    if (isUp || before?.uuid === uuid) return true;
    const call: ShownCall = {
      uuid,
      phone: frame.caller?.phone ?? '',
      name: frame.callerName || 'Unknown',
      type: frame.type,
      hasVideo: frame.type === 'VIDEO',
    };
    if (isSeen() || device.os !== 'android' || (await callScreen.isAllowed())) return showIfAllowed(call);
    if (isShown(uuid)) void ringUntilSeen(call);
    return true;
  },

  /** A new id for the phones' call screens. */
  getCurrentCallId: () => randomId(),

  isAnswered: () => Boolean(shown?.isAnswered),

  /** The call is over, whoever ended it. */
  release() {
    shown?.stopTimer();
    shown?.takeBack?.();
    shown = null;
    callScreen.endAll();
  },

  /** Sends a call away that came while another one goes on. */
  refuse: (frame: CallInfo) => frame.uuid && callScreen.end(frame.uuid),
};
