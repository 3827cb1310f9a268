import type { RankRace } from '@/services/api/DoveApi';
import { readDate } from '@/utils/readDate';

const DAY = 'DD/MM/YYYY';

/** Where a race stands: its dates while it runs, else when it begins or ended. Without them there is nothing to say. */
export function raceStatus(
  race: Pick<RankRace, 'startTime' | 'endTime'> | undefined,
  interval: { start?: string; end?: string },
  moment = new Date(),
): string {
  const [start, end, now] = [readDate(race?.startTime), readDate(race?.endTime), readDate(moment)!];
  if (start && now.isBefore(start)) return `Còn ${start.diff(now, 'day')} ngày để tham gia giải đấu`;
  if (end && now.isAfter(end)) {
    const when = end.isSame(now, 'day') ? `${end.format('HH:mm')} hôm nay` : end.format(DAY);
    return `Giải đấu đã kết thúc vào ${when}`;
  }
  if (!start || !end || now.isSame(start) || now.isSame(end)) return '';
  const [from, to] = [readDate(interval.start), readDate(interval.end)];
  return from && to ? `${from.format(DAY)} - ${to.format(DAY)}` : '';
}
