import { isValidElement } from 'react';
import { device } from '@/platform/device';
import { appBridge } from '@/services/appBridge';
import { withHost } from '@/services/withHost';
import { setForceCloseModal, type ForceClose } from '@/store/overlays/ModalSlice';
import { DoveGlobalOTPDialogRef, type Overlay, type OverlayRef } from './overlayRefs';
import type { ConfirmDialogParams, OtpDialogParams } from './types';

export type Flag = keyof ForceClose;

export const CONFIRM_FLAGS: readonly Flag[] = ['scaleToast', 'alert', 'indicator'];
export const OTP_FLAGS: readonly Flag[] = ['confirmDialog', 'scaleToast', 'alert', 'indicator'];

export const setFlags = (flags: readonly Flag[], value: boolean) =>
  appBridge.store?.dispatch(setForceCloseModal(Object.fromEntries(flags.map((flag) => [flag, value]))));

export const PAUSE = 150;
/** Android opens some overlays without the pause that iOS needs between two modals. */
export const shortPause = device.os === 'ios' ? PAUSE : 0;

/** What a pressed button opens comes before whoever has waited: its handler runs when the dialog has gone. */
const TURN = 400;

interface Entry {
  ref: OverlayRef<never, Overlay<never>>;
  params: object;
  flags: readonly Flag[];
  pause: number;
  /** What the user reads in it; null when nobody can tell. */
  words: string | null;
  /** Who was logged in when it was asked for: it is for nobody else. */
  user: unknown;
  isOpen: boolean;
}

let current: Entry | null = null;
const waiting: Entry[] = [];
let turn: ReturnType<typeof setTimeout> | undefined;

const whose = () => appBridge.store?.getState().account.userInfo?.userId;

function textOf(part: unknown): string {
  if (typeof part === 'string' || typeof part === 'number') return String(part);
  if (Array.isArray(part)) return part.map(textOf).join(' ');
  return isValidElement(part) ? textOf(Object.values(part.props as object)) : '';
}
function wordsOf({ title, message, options }: ConfirmDialogParams) {
  if (typeof message === 'function') return null;
  return textOf([title, message, ...(options ?? []).map((option) => option?.title)]).trim();
}

/** The dialog has gone, or nothing has opened. */
function end(entry: Entry) {
  if (current !== entry) return;
  current = null;
  clearTimeout(turn);
  turn = setTimeout(next, TURN);
}

function open(entry: Entry, late: boolean) {
  if (current !== entry) return;
  const { ref, params, flags } = entry;
  // A host lowers the flags when it mounts.
  if (late) setFlags(flags, true);
  entry.isOpen = Boolean(ref.current?.show(params as never));
  if (entry.isOpen) return;
  // Else the toast and the busy indicator would stay dead.
  setFlags(flags, false);
  end(entry);
}

function next() {
  const entry = current ? undefined : waiting.shift();
  if (!entry) return;
  if (entry.user !== whose()) {
    lapse(entry);
    next();
    return;
  }
  clearTimeout(turn);
  current = entry;
  setFlags(entry.flags, true);
  setTimeout(() => withHost(entry.ref, (late) => open(entry, late)), entry.pause);
}

/** Whoever asked for a code hears that there will be none. */
const lapse = ({ params }: Entry) => (params as OtpDialogParams).onHidden?.();

function hide(entry: Entry) {
  const place = waiting.indexOf(entry);
  if (place >= 0) {
    waiting.splice(place, 1);
    lapse(entry);
  } else if (current === entry && entry.isOpen) entry.ref.current?.hide();
  else if (current === entry) {
    setFlags(entry.flags, false);
    lapse(entry);
    end(entry);
  }
}

/** Its host tells that a dialog is no longer there, whatever has closed it. */
export function overlayGone(ref: object) {
  if (current?.ref === ref && current.isOpen) end(current);
}

/**
 * Shows an overlay once those that compete with it have gone. A dialog waits for the one that is open, and for its
 * host; the same words are shown once, however many requests have failed together. Gives what takes back this very
 * dialog, opened or not.
 */
export function openOverlay<Params extends object, Operations extends Overlay<Params>>(
  ref: OverlayRef<Params, Operations>,
  params: Params,
  flags: readonly Flag[],
  pause = PAUSE,
): () => void {
  if (!params) return () => {};
  const words = ref === (DoveGlobalOTPDialogRef as object) ? null : wordsOf(params);
  const user = whose();
  const entry: Entry = { ref: ref as never, params, flags, pause, words, user, isOpen: false };
  const others = current ? [current, ...waiting] : waiting;
  const same = words ? others.find((one) => one.words === words && one.user === user) : undefined;
  if (same) return () => hide(same);
  // Why a code was refused stands under it.
  if ((params as ConfirmDialogParams).isFailure && current?.ref === (DoveGlobalOTPDialogRef as object))
    return () => {};
  if (current) waiting.push(entry);
  else waiting.unshift(entry);
  // Questions to somebody who has left are in nobody's way.
  if (current && current.user !== user) hide(current);
  next();
  return () => hide(entry);
}
