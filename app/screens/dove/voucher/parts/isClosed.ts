import dayjs from 'dayjs';
import { isLapsed } from '@/shared/vouchers/giftBox';
import { vietnamMoment } from '@/utils/vietnamTime';

/** Whether a ticket's check-in has ended, "1800 - 25/12/2026"; a text of another form never ends it. */
export function isClosed(expire: string | undefined): boolean {
  const parts = /^(\d\d)(\d\d) - (\d\d)\/(\d\d)\/(\d{4})$/.exec(String(expire ?? '').trim());
  if (!parts) return false;
  const [hour, minute, day, month, year] = parts.slice(1).map(Number);
  return isLapsed(dayjs(vietnamMoment(year, month - 1, day, hour, minute)));
}
