import type { CommunityWeek } from '@/store/community/selectors';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';

/** The week that is on: a moment on its very edge belongs to none. -1 without one. */
export const currentWeekIndex = (weeks: readonly CommunityWeek[], now = serverNow()) =>
  weeks.findIndex((week) => {
    const [from, to] = [readDate(week?.startTime), readDate(week?.endTime)];
    return Boolean(from && to) && from!.valueOf() < now && now < to!.valueOf();
  });

/** The week that is on, as its ranking is asked for. Without one its dates are missing. */
export function weekOf(weeks: readonly CommunityWeek[]) {
  const weekIndex = currentWeekIndex(weeks);
  const { startTime: from, endTime: to } = weeks[weekIndex] ?? {};
  return { weekIndex, from, to };
}
