import type { RankRace } from '@/services/api/DoveApi';
import { dayOf } from '@/utils/days';
import { formatTime } from '@/utils/formatTime';
import { msOf } from '@/utils/msOf';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';

const DAY = 'DD/MM/YYYY';
const LENGTH = 24 * 3600_000;

/** Where a race stands: its dates while it runs, else when it begins or ended. Without them there is nothing to say. */
export function raceStatus(
  race: Pick<RankRace, 'startTime' | 'endTime'> | undefined,
  interval: { start?: string; end?: string },
  now = serverNow(),
): string {
  const [start, end] = [msOf(race?.startTime), msOf(race?.endTime)];
  if (now < start) return `Còn ${Math.floor((start - now) / LENGTH)} ngày để tham gia giải đấu`;
  if (now > end) {
    const when = dayOf(end) === dayOf(now) ? `${formatTime(end, 'HH:mm')} hôm nay` : formatTime(end, DAY);
    return `Giải đấu đã kết thúc vào ${when}`;
  }
  if (!(start < now && now < end)) return '';
  const [from, to] = [readDate(interval.start), readDate(interval.end)];
  return from && to ? `${formatTime(from, DAY)} - ${formatTime(to, DAY)}` : '';
}
