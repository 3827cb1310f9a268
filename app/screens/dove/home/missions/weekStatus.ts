import dayjs from 'dayjs';
import type { DoveUserMission, JourneyMission } from '@/store/dove/DoveSlice';
import { readDate } from '@/utils/readDate';

export interface WeekDay {
  mood?: string;
  isToday: boolean;
  done: boolean;
}

interface Entry {
  data?: string;
  date?: string;
}

const isOn = (time: unknown, day: dayjs.Dayjs) => Boolean(readDate(time)?.isSame(day, 'day'));

/** The days of a check-in streak: which are done, with what mood, and which one is today. */
export function weekStatusOf(mission?: Partial<JourneyMission>, userMission?: Partial<DoveUserMission>) {
  const total = Number(mission?.streak) || 1;
  const done = Number(userMission?.streak) || 0;
  const entries = (Array.isArray(userMission?.customData) ? userMission.customData : []) as Entry[];
  const [today, yesterday] = [dayjs(), dayjs().subtract(1, 'day')];

  const isToday = (i: number) => {
    if (!userMission?.completedAt) return i === 0;
    if (isOn(userMission.completedAt, today)) return isOn(entries[i]?.date, today);
    return i > 0 && isOn(entries[i - 1]?.date, yesterday);
  };
  const days = Array.from({ length: total }, (_, i): WeekDay => ({
    mood: entries[i]?.data,
    isToday: isToday(i),
    done: i < done,
  }));
  // The bar ends in the middle of the last day done, under its dot.
  return { days, progress: done >= total ? 1 : Math.max(0, done - 0.5) / total };
}
