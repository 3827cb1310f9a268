import dayjs from 'dayjs';

/** How much of a season has passed, in whole days; 0 while nothing is known of it. */
export function seasonFraction(season: { startTime?: string; endTime?: string } | null | undefined) {
  if (!season?.startTime || !season.endTime) return 0;
  const start = dayjs(season.startTime);
  const length = dayjs(season.endTime).diff(start, 'day');
  return length ? dayjs().diff(start, 'day') / length : 0;
}
