import dayjs from 'dayjs';
import type { PopupRecord } from '@/store/overlays/PopupSlice';
import { serverNow } from '@/utils/serverTime';
import { vietnamDay, vietnamTime } from '@/utils/vietnamTime';

const DAY = /^(\d{2})\/(\d{2})\/(\d{4})$/;
const TIME = /^\d{2}:\d{2}:\d{2}$/;

/** A day as a text that sorts. */
const dayOf = (value: unknown) => {
  const [, day, month, year] = DAY.exec(String(value)) ?? [];
  return year ? `${year}-${month}-${day}` : null;
};
const timeOf = (value: unknown) => (TIME.test(String(value)) ? String(value) : null);
const within = (now: string, from: string | null, to: string | null) =>
  from !== null && to !== null && from <= now && now <= to;

const ONCE = -1;

function isDue({ lastShown, timeOpen }: PopupRecord, now: Date) {
  const last = dayjs(lastShown ? new Date(lastShown) : null);
  if (!last.isValid() || timeOpen === undefined || timeOpen === null) return true;
  return Number(timeOpen) !== ONCE && dayjs(now).diff(last, 'minute') > Number(timeOpen);
}

/** The popup whose turn it is. Ids that are numbers come first, by size. */
export const nextPopup = (data: Record<string, PopupRecord>, now = new Date(serverNow())) =>
  Object.values(data).find(
    (popup) =>
      popup.type === 'app' &&
      Boolean(popup.status) &&
      within(vietnamDay(now), dayOf(popup.startDate), dayOf(popup.endDate)) &&
      within(vietnamTime(now).slice(11), timeOf(popup.startTime), timeOf(popup.endTime)) &&
      isDue(popup, now),
  );
