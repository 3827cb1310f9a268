import { device } from '@/platform/device';
import { appBridge } from '@/services/appBridge';
import { setForceCloseModal, type ForceClose } from '@/store/overlays/ModalSlice';
import type { Overlay, OverlayRef } from './overlayRefs';

export type Flag = keyof ForceClose;

export const CONFIRM_FLAGS: readonly Flag[] = ['scaleToast', 'alert', 'indicator'];
export const OTP_FLAGS: readonly Flag[] = ['confirmDialog', 'scaleToast', 'alert', 'indicator'];

export const setFlags = (flags: readonly Flag[], value: boolean) =>
  appBridge.store?.dispatch(setForceCloseModal(Object.fromEntries(flags.map((flag) => [flag, value]))));

export const PAUSE = 150;
/** Android opens some overlays without the pause that iOS needs between two modals. */
export const shortPause = device.os === 'ios' ? PAUSE : 0;

/** The hosts mount a moment after the first screen: a dialog that comes earlier waits for them, the newest one only. */
const LATEST = 5000;
const STEP = 100;
const newest = new WeakMap<object, object>();

/**
 * Closes the competing overlays, then shows this one. When nothing opens, the flags are given back: else the toast
 * and the busy indicator would stay dead.
 */
export function openOverlay<Params extends object, Operations extends Overlay<Params>>(
  ref: OverlayRef<Params, Operations>,
  params: Params,
  flags: readonly Flag[],
  pause = PAUSE,
) {
  setFlags(flags, true);
  newest.set(ref, params);
  const show = (left: number) => {
    const hasWaited = left < LATEST;
    if (hasWaited && newest.get(ref) !== params) return;
    if (!ref.current && left > 0) {
      setTimeout(() => show(left - STEP), STEP);
      return;
    }
    // A host lowers the flags when it mounts.
    if (hasWaited) setFlags(flags, true);
    if (!ref.current?.show(params)) setFlags(flags, false);
  };
  setTimeout(() => show(LATEST), pause);
}
