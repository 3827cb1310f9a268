import type { DoveUserMission, JourneyMission } from '@/store/dove/DoveSlice';
import { isToday, isYesterday } from '@/utils/days';

export interface WeekDay {
  mood?: string;
  isToday: boolean;
  done: boolean;
}

interface Entry {
  data?: string;
  date?: string;
}

/** The days of a check-in streak: which are done, with what mood, and which one is today. */
export function weekStatusOf(mission?: Partial<JourneyMission>, userMission?: Partial<DoveUserMission>) {
  const total = Number(mission?.streak) || 1;
  const done = Number(userMission?.streak) || 0;
  const entries = (Array.isArray(userMission?.customData) ? userMission.customData : []) as Entry[];

  const isNow = (i: number) => {
    if (!userMission?.completedAt) return i === 0;
    if (isToday(userMission.completedAt)) return isToday(entries[i]?.date);
    return i > 0 && isYesterday(entries[i - 1]?.date);
  };
  const days = Array.from({ length: total }, (_, i): WeekDay => ({
    mood: entries[i]?.data,
    isToday: isNow(i),
    done: i < done,
  }));
  // The bar ends in the middle of the last day done, under its dot.
  return { days, progress: done >= total ? 1 : Math.max(0, done - 0.5) / total };
}
