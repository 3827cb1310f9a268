import { device } from '@/platform/device';
import { appBridge } from '@/services/appBridge';
import { setForceCloseModal, type ForceClose } from '@/store/ModalSlice';
import type { Overlay, OverlayRef } from './overlayRefs';

export type Flag = keyof ForceClose;

export const CONFIRM_FLAGS: readonly Flag[] = ['scaleToast', 'alert', 'indicator'];
export const OTP_FLAGS: readonly Flag[] = ['confirmDialog', 'scaleToast', 'alert', 'indicator'];

export const setFlags = (flags: readonly Flag[], value: boolean) =>
  appBridge.store?.dispatch(setForceCloseModal(Object.fromEntries(flags.map((flag) => [flag, value]))));

export const PAUSE = 150;
/** Android opens some overlays without the pause that iOS needs between two modals. */
export const shortPause = device.os === 'ios' ? PAUSE : 0;

/**
 * Closes the competing overlays, then shows this one. When nothing opens, the flags are given back: else the toast
 * and the busy indicator would stay dead.
 */
export function openOverlay<Params, Operations extends Overlay<Params>>(
  ref: OverlayRef<Params, Operations>,
  params: Params,
  flags: readonly Flag[],
  pause = PAUSE,
) {
  setFlags(flags, true);
  setTimeout(() => {
    if (!ref.current?.show(params)) setFlags(flags, false);
  }, pause);
}
