import dayjs, { type Dayjs } from 'dayjs';
import type { GiftBoxTransaction } from '@/services/api/GiftBoxApi';
import { readDate } from '@/utils/readDate';
import { readDayFirst } from '@/utils/readDayFirst';

/** Servers write days first or as ISO. */
export const readTime = (value: unknown): Dayjs | null => readDate(value) ?? readDayFirst(value);

/** A gift that its winner has proved is to be collected until a day of its own; before that, the proof has one. */
export function giftDeadline(gift: Partial<GiftBoxTransaction>): Dayjs | null {
  const isWon = gift.status === 'APPROVE' || gift.status === 'RECEIVED';
  return readTime((isWon && gift.GIFT_BOX_REWARD?.receiveExpiredDate) || gift.expiredAt);
}

/** What has no deadline never expires. */
export const isPast = (deadline: Dayjs | null) => Boolean(deadline && !deadline.isAfter(dayjs()));

export const longDate = (time: Dayjs) => time.format('HH:mm DD/MM/YYYY');
