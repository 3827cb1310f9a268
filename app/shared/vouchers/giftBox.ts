import type { Dayjs } from 'dayjs';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { formatTime } from '@/utils/formatTime';
import { readDate } from '@/utils/readDate';
import { readDayFirst } from '@/utils/readDayFirst';
import { isServerTimeKnown, serverNow } from '@/utils/serverTime';

/** Servers write days first or as ISO. */
export const readTime = (value: unknown): Dayjs | null => readDate(value) ?? readDayFirst(value);

const DAY_ALONE = /^\s*(\d{4}-\d\d-\d\d|\d{1,2}\/\d{1,2}\/\d{4})\s*$/;

/** Until when something is good. A day without a time counts whole. */
export function readDeadline(value: unknown): Dayjs | null {
  const time = readTime(value);
  return typeof value === 'string' && DAY_ALONE.test(value)
    ? (time?.add(24 * 3600 - 1, 'second') ?? null)
    : time;
}

/** A gift that its winner has proved is to be collected until a day of its own; before that, the proof has one. */
export function giftDeadline(gift: Partial<GiftBoxTransaction>): Dayjs | null {
  const isWon = gift.status === 'APPROVE' || gift.status === 'RECEIVED';
  return readDeadline((isWon && gift.GIFT_BOX_REWARD?.receiveExpiredDate) || gift.expiredAt);
}

/** What has no deadline never expires. */
export const isPast = (deadline: Dayjs | null) => Boolean(deadline && deadline.valueOf() <= serverNow());

const DAY = 24 * 3600_000;

/**
 * Whether a prize can no longer be had. While only the phone's clock has been asked, which may be wrong, the way to it
 * stays open for another day: the server decides.
 */
export const isLapsed = (deadline: Dayjs | null) =>
  Boolean(deadline && deadline.valueOf() + (isServerTimeKnown() ? 0 : DAY) <= serverNow());

/** The day alone, "DD/MM/YYYY", as it stands in Vietnam. */
export const writtenDay = (value: unknown) => {
  const time = readTime(value);
  return time ? formatTime(time, 'DD/MM/YYYY') : undefined;
};

export const longDate = (time: Dayjs) => time.format('HH:mm DD/MM/YYYY');
