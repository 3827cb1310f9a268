import { GlobalSettings } from '@/constants/GlobalSettings';
import { note, settle, underWay } from '@/store/payment/journal';
import { LAPSES } from '@/store/payment/PaymentSlice';
import { userNow } from '@/utils/sameLogin';
import { isRecent, serverNow } from '@/utils/serverTime';

/** So long (ms) a slow server may be at work on what it hasn't answered. */
export const SLOWLY_SETTLED = 75_000;

/** Whether what left at that time, by the server's clock, may still be done. */
export const isAtWork = (sentAt: number) => isRecent(sentAt, SLOWLY_SETTLED);

export const ownKey = (key: string) => `${GlobalSettings.UserId} ${key}`;

export const noteBegun = (key: string) =>
  note({ kind: 'try', key, user: userNow(), at: serverNow(), what: null });

export function noteEnded(key: string) {
  if (underWay('try').some((one) => one.key === key)) settle({ kind: 'try', key });
}

/**
 * When this left, if the app was closed, or its user was gone, before they had heard how it ended. Only who has no open
 * question about it asks: the journal tells of what was begun since this start, too.
 */
export function whenCutOff(key: string): number | null {
  const begun = underWay('try').find((one) => one.key === key);
  return begun && isRecent(begun.at, LAPSES) ? begun.at : null;
}
