/*
 * Bridges the app to the vendor's native capture. start opens it and returns no result; what it
 * finds comes as events to the function given to listen, so listen has to be called before.
 */
import { NativeEventEmitter, NativeModules } from 'react-native';
import { settings } from '@/constants/settings';
import { device } from '../device';
import { permissions } from '../permissions';
import type { IdentityCheck, IdentityEvent } from './types';

interface VendorModule {
  initEKYC?: () => void;
  startEKYC: (...given: (string | number | boolean)[]) => void;
  addListener: (event: string) => void;
  removeListeners: (count: number) => void;
}

/** The vendor delivers it with the contract: only builds that got it hold it. */
const vendor = NativeModules.EKYCModule as VendorModule | undefined;
const EVENTS: IdentityEvent[] = ['card_result', 'liveness_result', 'ekyc_result', 'ekyc_failed'];

export const identityCheck: IdentityCheck = {
  isPresent: Boolean(vendor),
  async start(cardType, disableCMT) {
    // Not every screen that begins a capture asks for it.
    await permissions.request('camera');
    // The two platforms' modules take different arguments: iOS gets the boolean itself, the other
    // a 1 or 0 at the end.
    if (device.os === 'ios') vendor?.startEKYC(cardType, disableCMT);
    else vendor?.startEKYC(cardType, settings.identityCheckKey, '', '', 1, 'vi', '', disableCMT ? 1 : 0);
  },
  listen(take) {
    if (!vendor) return;
    if (device.os === 'ios') vendor.initEKYC?.();
    // The subscriptions aren't kept, so a second call of listen would report every event twice.
    const emitter = new NativeEventEmitter(vendor);
    for (const event of EVENTS)
      emitter.addListener(event, (told?: { data?: unknown }) => take(event, told?.data));
  },
};
