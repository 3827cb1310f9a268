import { GlobalSettings } from '@/constants/GlobalSettings';
import { note, settle, underWay } from '@/store/payment/journal';
import { LAPSES } from '@/store/payment/PaymentSlice';
import { isRecent, serverNow } from '@/utils/serverTime';

/** So long (ms) a slow server may be at work on what it hasn't answered. */
export const SLOWLY_SETTLED = 75_000;

/** Whether what left at that time, by the server's clock, may still be done. */
export const isAtWork = (sentAt: number) => isRecent(sentAt, SLOWLY_SETTLED);

export const ownKey = (key: string) => `${GlobalSettings.UserId} ${key}`;

/** Begun since this start of the app: what became of these is known here. */
const here = new Set<string>();

export function noteBegun(key: string) {
  here.add(key);
  note({ kind: 'try', key, user: String(GlobalSettings.UserId ?? ''), at: serverNow(), what: null });
}

export function noteEnded(key: string) {
  if (underWay('try').some((one) => one.key === key)) settle({ kind: 'try', key });
}

/** Its user has logged out before they could hear how it ended: they are asked as if the app had been closed. */
export const noteUnheard = (key: string) => void here.delete(key);

/** When this left, if the app was closed, or its user was gone, before they had heard how it ended. */
export function whenCutOff(key: string): number | null {
  const begun = !here.has(key) && underWay('try').find((one) => one.key === key);
  return begun && isRecent(begun.at, LAPSES) ? begun.at : null;
}
