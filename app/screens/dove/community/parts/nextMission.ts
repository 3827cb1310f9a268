import type { CommunityUserMission } from '@/store/community/records';
import { missionState } from './missionState';
import type { Level } from './openedMissions';

type Done = readonly CommunityUserMission[];

/** The first mission that can be played and never was. */
export const nextMission = (levels: readonly Level[], mine: Done, today: Done, now: number) =>
  levels
    .flatMap(({ missions }) =>
      missions.filter((one) => {
        const { playable, isRepeat } = missionState(one, missions[0], mine, today, now);
        return playable && !isRepeat;
      }),
    )
    .at(0)?.missionId;
