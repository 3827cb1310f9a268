import type { CommunityMission, CommunityUserMission } from '@/store/community/records';
import { readDate } from '@/utils/readDate';
import { sameId } from '@/utils/sameId';
import { serverNow } from '@/utils/serverTime';

type Mission = CommunityMission;
type Done = readonly CommunityUserMission[];

const OF_A_LEVEL = 10;

/** The number behind "LEVEL_". */
export const numberOf = (level: string) => Number(level.split('_')[1]) || 0;
/** From 1 to 10 within its level: missions are counted through the whole contest. */
export const placeOf = ({ missionOrder, level }: Mission) =>
  missionOrder - (numberOf(level) - 1) * OF_A_LEVEL;

export const entryOf = (list: Done, missionId: Mission['missionId']) =>
  list.find((one) => sameId(one.missionId, missionId));

const isBefore = ({ startTime }: Mission, now: number) => now < (readDate(startTime)?.valueOf() ?? 0);

/** Its time has passed. A level ends with its first mission. */
export const isOver = ({ endTime }: Mission, now: number) => now > (readDate(endTime)?.valueOf() ?? Infinity);

/** What can be done with a mission now. `first` opens and closes its whole level. */
export function missionState(mission: Mission, first: Mission, mine: Done, today: Done, now = serverNow()) {
  const entry = entryOf(mine, mission.missionId);
  const ofToday = entryOf(today, mission.missionId);
  const repeatable = Number(mission.streak) === -1;
  const locked =
    [mission, first].some((one) => isBefore(one, now) || isOver(one, now)) ||
    (mission.requireMission ?? []).some((id) => !entryOf(mine, id));
  const done = entry ?? ofToday;
  const playable = !locked && !ofToday && (!entry || repeatable);
  const rests = repeatable ? 'tomorrow' : 'done';
  const is = playable ? (done ? 'again' : 'new') : done ? rests : 'locked';
  return {
    is,
    /** What it has brought, once it is done. */
    entry: done,
    /** Done on some day: it would be played for the second time. */
    isRepeat: Boolean(entry),
    locked,
    playable,
  } as const;
}

/** A level's track reaches to its furthest mission that is done, whatever is left out before it. */
export function levelProgress(missions: readonly Mission[], mine: Done) {
  const done = missions.filter(({ missionId }) => entryOf(mine, missionId)).map(placeOf);
  return done.length ? Math.max(...done) / missions.length : 0;
}

/** The moment after `now` at which some mission opens or closes next. */
export const nextChange = (missions: readonly Mission[], now = serverNow()) =>
  Math.min(
    ...missions
      .flatMap(({ startTime, endTime }) => [startTime, endTime])
      .map((time) => readDate(time)?.valueOf() ?? 0)
      .filter((time) => time > now),
  );
