import type { CommunityUserMission } from '@/store/community/records';
import { MISSION_HEIGHT } from './MissionRow';
import { missionState } from './missionState';
import type { CommunityMissionLevel } from './openedMissions';

/** What a level takes above its missions and below them. */
const ABOVE = 82;
const BELOW = 16;

type Done = readonly CommunityUserMission[];

/**
 * The first mission that can be played and never was: its id, where its level begins below the first one, and how far
 * below that it stands. Null without one.
 */
export function nextPlace(levels: readonly CommunityMissionLevel[], mine: Done, today: Done, now: number) {
  let top = 0;
  for (const { missions, isOpenedLevel } of levels) {
    if (!isOpenedLevel) return null;
    const index = missions.findIndex((one) => {
      const { playable, isRepeat } = missionState(one, missions[0], mine, today, now);
      return playable && !isRepeat;
    });
    if (index >= 0)
      return { missionId: missions[index].missionId, level: top, below: ABOVE + index * MISSION_HEIGHT };
    top += ABOVE + missions.length * MISSION_HEIGHT + BELOW;
  }
  return null;
}
