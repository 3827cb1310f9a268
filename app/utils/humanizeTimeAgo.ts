import dayjs from 'dayjs';
import { serverNow } from './serverTime';
import { i18nConfig } from '@/i18n/i18n';
import { readDate } from './readDate';

const DAY = 24 * 60;

const words = {
  vi: {
    past: (text: string) => `${text} trước`,
    future: (text: string) => `${text} nữa`,
    units: [
      ['vài giây', 'vài giây'],
      ['1 phút', '%d phút'],
      ['1 giờ', '%d giờ'],
      ['1 ngày', '%d ngày'],
      ['1 tháng', '%d tháng'],
      ['1 năm', '%d năm'],
    ],
  },
  en: {
    past: (text: string) => `${text} ago`,
    future: (text: string) => `in ${text}`,
    units: [
      ['a few seconds', 'a few seconds'],
      ['a minute', '%d minutes'],
      ['an hour', '%d hours'],
      ['a day', '%d days'],
      ['a month', '%d months'],
      ['a year', '%d years'],
    ],
  },
};

/** How long a span reads: the unit (0 seconds .. 5 years) and how many of them. */
function span(minutes: number): [unit: number, count: number] {
  const hours = Math.round(minutes / 60);
  const days = Math.round(minutes / DAY);
  if (minutes < 1) return [0, 0];
  if (minutes < 45) return [1, minutes];
  if (minutes < 90) return [2, 1];
  if (hours < 22) return [2, hours];
  if (minutes < 1.5 * DAY) return [3, 1];
  if (days <= 25) return [3, days];
  if (days <= 45) return [4, 1];
  if (days < 320) return [4, Math.round(days / 30.4)];
  return [5, Math.max(1, Math.round(days / 365))];
}

/**
 * "5 phút trước" within two days and for times to come, else the date. What lies less than a minute ahead has just
 * happened: clocks differ by so much.
 */
export function humanizeTimeAgo(value: unknown): string {
  if (value === undefined || value === null) return '';
  const date = readDate(value);
  if (!date) return String(value);
  const now = dayjs(serverNow());
  const minutes = now.diff(date, 'minute');
  if (now.diff(date, 'day') >= 2) {
    return date.format(date.year() === now.year() ? 'DD/MM HH:mm' : 'DD/MM/YYYY HH:mm');
  }
  const { past, future, units } = words[i18nConfig.language === 'en' ? 'en' : 'vi'];
  const [unit, count] = span(Math.abs(minutes));
  const text = units[unit][count === 1 ? 0 : 1].replace('%d', String(count));
  return minutes < 0 ? future(text) : past(text);
}
