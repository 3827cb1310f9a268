import dayjs from 'dayjs';
import { now } from '../clock';
import { bad, type Handler } from '../http';
import type { World } from '../world';
import { missions, missionsOf, type ContestMission } from './missionMap';

declare module '../world' {
  interface World {
    contest?: Record<string, Contestant>;
  }
}

export const localTime = (time = dayjs(now())) => time.format('YYYY-MM-DD HH:mm:ss');

interface Done {
  missionId: number;
  point: number;
  turnPromotion: number;
  isCompleted: 0 | 1;
  customData?: unknown;
  createdAt: string;
  completedAt: string;
}

/** One student of the contest. */
export interface Contestant {
  schoolId: number | null;
  point: number;
  totalTurn: number;
  done: Done[];
  /** When each reward was taken, by its id. */
  taken: Record<string, string>;
}

/** Minh Anh has played the first level and some of the second; everybody else starts without a school. */
const FIRST = '100201';
/** What Minh Anh has won before. */
export const RECEIVED_EARLIER = { coupon: 6901, voucher: 6902 };
const PLAYED = 13;

/** What a mission brings; with packages and top-ups it depends on what was paid. */
type Reward = Pick<ContestMission, 'point' | 'turn'>;
export const rewardOfTopUp = (amount: number): Reward => ({
  point: amount,
  turn: amount < 5000 ? 0 : Math.round(amount / 5000),
});

const doneAt = (mission: ContestMission, createdAt: string, customData?: unknown): Done => ({
  missionId: mission.missionId,
  point: mission.point,
  turnPromotion: mission.turn,
  isCompleted: 1,
  customData,
  createdAt,
  completedAt: createdAt,
});

function newContestant(userId: string): Contestant {
  const played = userId === FIRST ? missions.slice(0, PLAYED) : [];
  return {
    schoolId: userId === FIRST ? 13 : null,
    point: played.reduce((sum, { point }) => sum + point, 0),
    totalTurn: played.reduce((sum, { turn }) => sum + turn, 0),
    done: played.map((one, i) => doneAt(one, localTime(dayjs(now()).subtract(PLAYED - i, 'day')))),
    taken:
      userId === FIRST
        ? {
            [RECEIVED_EARLIER.coupon]: localTime(dayjs(now()).subtract(1, 'day')),
            [RECEIVED_EARLIER.voucher]: localTime(dayjs(now()).subtract(2, 'day')),
          }
        : {},
  };
}

export const contestantOf = (world: World, userId: string): Contestant =>
  ((world.contest ??= {})[userId] ??= newContestant(userId));

const isToday = (time: string) => dayjs(time).isSame(dayjs(now()), 'day');
export const doneToday = ({ done }: Contestant) => done.filter(({ createdAt }) => isToday(createdAt));

/** Counts a mission; null when it can't be done (again) now. */
export function finish(
  me: Contestant,
  mission: ContestMission,
  customData?: unknown,
  reward: Reward = mission,
): Done | null {
  const before = me.done.filter(({ missionId }) => missionId === mission.missionId);
  const isAgain = before.some(({ createdAt }) => isToday(createdAt)) || mission.streak !== -1;
  if (before.length && isAgain) return null;
  const result = doneAt({ ...mission, ...reward }, localTime(), customData);
  me.done.push(result);
  me.point += reward.point;
  me.totalTurn += reward.turn;
  return result;
}

/**
 * What another feature did for the contest: calls carry "COMMUNITY_" and the mission's order or its id, the chat's
 * messages, too. Missions that no feature reports yet are counted on request.
 */
export function credit(world: World, userId: string, source: unknown, reward?: Reward) {
  const [, named] = /^COMMUNITY_(\d+)$/.exec(String(source)) ?? [];
  const mission = missionsOf(world).find(
    ({ missionOrder, missionId }) => named === String(missionOrder) || named === String(missionId),
  );
  if (mission && mission.startTime < localTime())
    finish(contestantOf(world, userId), mission, undefined, reward);
}

/** The next open mission that is no quiz counts as done: what another feature will do one day. */
export function countTask(world: World, userId: string) {
  const me = contestantOf(world, userId);
  const next = missionsOf(world).find(
    ({ missionId, missionType, startTime }) =>
      missionType !== 'MISSION_QUIZ' &&
      startTime < localTime() &&
      !me.done.some((one) => one.missionId === missionId),
  );
  return next && finish(me, next);
}

/** An endpoint of the contest that only answers logged-in students. */
export const inContest =
  (answer: (me: Contestant, request: Parameters<Handler>[0], world: World) => unknown): Handler =>
  (request, world) =>
    request.userId
      ? answer(contestantOf(world, request.userId), request, world)
      : bad('Vui lòng đăng nhập để tiếp tục', 401);
