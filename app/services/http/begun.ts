import { GlobalSettings } from '@/constants/GlobalSettings';
import { appBridge } from '@/services/appBridge';
import { PaymentActions } from '@/store/payment/PaymentSlice';
import { isRecent, serverNow } from '@/utils/serverTime';

/** Later, whoever does the same again means it: what was done stands in their lists by then. */
const LAPSES = 24 * 3600_000;

/** So long (ms) a slow server may be at work on what it hasn't answered. */
export const SLOWLY_SETTLED = 75_000;

/** Whether what left at that time, by the server's clock, may still be done. */
export const isAtWork = (sentAt: number) => isRecent(sentAt, SLOWLY_SETTLED);

export const ownKey = (key: string) => `${GlobalSettings.UserId} ${key}`;

/** Begun since this start of the app: what became of these is known here. */
const here = new Set<string>();

export function noteBegun(key: string) {
  here.add(key);
  appBridge.store?.dispatch(PaymentActions.begin({ key, at: serverNow() }));
}

export function noteEnded(key: string) {
  if (appBridge.store?.getState().payment.begun.some((one) => one.key === key))
    appBridge.store.dispatch(PaymentActions.endBegun(key));
}

/** Its user has logged out before they could hear how it ended: they are asked as if the app had been closed. */
export const noteUnheard = (key: string) => void here.delete(key);

/** When this left, if the app was closed, or its user was gone, before they had heard how it ended. */
export function whenCutOff(key: string): number | null {
  const begun = !here.has(key) && appBridge.store?.getState().payment.begun.find((one) => one.key === key);
  return begun && isRecent(begun.at, LAPSES) ? begun.at : null;
}
