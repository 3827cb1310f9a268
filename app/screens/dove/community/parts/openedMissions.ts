import type { CommunityMission } from '@/store/community/records';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';

export interface Level {
  level: string;
  missions: CommunityMission[];
}

/** The missions by level, both in the order in which they come. */
export function levelsOf(missions: readonly CommunityMission[]): Level[] {
  const levels = new Map<string, CommunityMission[]>();
  for (const mission of missions) {
    const held = levels.get(mission.level);
    if (held) held.push(mission);
    else levels.set(mission.level, [mission]);
  }
  return Array.from(levels, ([level, ofLevel]) => ({ level, missions: ofLevel }));
}

/** A level opens with its first mission, whatever the others say. */
export const opensAt = ({ missions: [first] }: Level) => readDate(first?.startTime)?.valueOf() ?? Infinity;

/** One level of the map, as it stood when the missions were loaded. */
export interface CommunityMissionLevel extends Level {
  isOpenedLevel: boolean;
  /** Whole seconds until it opens. */
  commingLevelDiff: number;
}

export const readLevels = (missions: readonly CommunityMission[], now = serverNow()) =>
  levelsOf(missions).map((level): CommunityMissionLevel => {
    const left = opensAt(level) - now;
    return {
      ...level,
      isOpenedLevel: left < 0,
      commingLevelDiff: left > 0 && Number.isFinite(left) ? Math.floor(left / 1000) : 0,
    };
  });

/** How many missions stand in open levels. */
export const openedMissions = (missions: readonly CommunityMission[], now = serverNow()) =>
  levelsOf(missions)
    .filter((level) => opensAt(level) < now)
    .reduce((sum, level) => sum + level.missions.length, 0);

export const STAGE_COLORS = ['#FCB23B', '#F57042', '#E82696', '#A16BDB', '#00C7C7', '#338CEB'];
/** Up to this share of the contest the bar has one colour less. One open level of sixty missions lies just above the first. */
const BANDS = [0.083, 0.249, 0.416, 0.583];
/** Half a level behind the calendar, so that the light ends at a lotus and not beyond it. */
const BEHIND = 5;

/** How far the contest's calendar has come, and the colours of that way. */
export function contestProgress(missions: readonly CommunityMission[], now?: number) {
  const opened = openedMissions(missions, now);
  const share = missions.length ? (opened - BEHIND) / missions.length : 0;
  const progress = Math.min(1, Math.max(0, share));
  const band = BANDS.findIndex((end) => progress <= end);
  return { opened, progress, colors: STAGE_COLORS.slice(0, 2 + (band < 0 ? BANDS.length : band)) };
}
