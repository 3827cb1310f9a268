import dayjs from 'dayjs';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';

/** How much of a season has passed, in whole days; 0 while nothing is known of it. */
export function seasonFraction(season: { startTime?: string; endTime?: string } | null | undefined) {
  if (!season?.startTime || !season.endTime) return 0;
  const [start, end] = [readDate(season.startTime), readDate(season.endTime)];
  const length = end?.diff(start, 'day');
  return length ? dayjs(serverNow()).diff(start, 'day') / length : 0;
}
