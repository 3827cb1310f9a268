import type { CommunityUserMission } from '@/store/community/records';
import { MISSION_HEIGHT } from './MissionRow';
import { missionState } from './missionState';
import type { CommunityMissionLevel } from './openedMissions';

/** What a level takes above its missions and below them. */
const ABOVE = 82;
const BELOW = 16;

type Done = readonly CommunityUserMission[];

/** How far below the first level the first mission stands that can be played and never was; 0 without one. */
export function nextPlace(levels: readonly CommunityMissionLevel[], mine: Done, today: Done, now: number) {
  let top = 0;
  for (const { missions, isOpenedLevel } of levels) {
    if (!isOpenedLevel) return 0;
    const index = missions.findIndex((one) => {
      const { playable, isRepeat } = missionState(one, missions[0], mine, today, now);
      return playable && !isRepeat;
    });
    if (index >= 0) return top + ABOVE + index * MISSION_HEIGHT;
    top += ABOVE + missions.length * MISSION_HEIGHT + BELOW;
  }
  return 0;
}
