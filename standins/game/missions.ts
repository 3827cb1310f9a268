import { credit } from '../contest/contestants';
import { now } from '../clock';
import { devSettings } from '../devSettings';
import { bad, fine, type Routes } from '../http';
import { isSigned } from '../signature';
import { walletOf } from '../chat/loyalty';
import type { World } from '../world';
import { seasonOf } from './journeys';
import { missionsOf, type Mission } from './missionList';
import { configOf } from './season';
import { grow, moveCoins, playerOf, playing, type Player } from './players';

const { gameDigestKey } = devSettings(0);
const DAY = 24 * 3600_000;

/** The journeys' steps that ask for the mood of the day. */
const MOOD_STEPS = ['FESTIVAL_JOURNEY_16', 'CULTURE_JOURNEY_8'];

const find = (world: World, id: unknown) =>
  missionsOf(world).find(({ missionId }) => String(missionId) === String(id));

export const signed = (answer: Parameters<typeof playing>[0]) =>
  playing((player, request, world) =>
    isSigned(request, gameDigestKey) ? answer(player, request, world) : bad('Yêu cầu không hợp lệ', 403),
  );

const dayOf = (time: string | number) => new Date(time).toLocaleDateString('sv');

/** A day of a mission: yesterday's unfinished entry goes on, else a new one begins. Today's counts only once. */
function advance(player: Player, mission: Mission, customData: unknown) {
  const rows = player.missions.filter(({ missionId }) => missionId === mission.missionId);
  const done = mission.missionType === 'JOURNEY' ? rows.some((row) => row.isCompleted) : false;
  if (done || rows.some(({ completedAt }) => dayOf(completedAt) === dayOf(now()))) return false;
  const completedAt = new Date(now()).toISOString();
  const going = rows.find((row) => !row.isCompleted && dayOf(row.completedAt) === dayOf(now() - DAY));
  if (going) {
    Object.assign(going, { streak: going.streak + 1, completedAt, customData });
    going.isCompleted = going.streak >= mission.streak ? 1 : 0;
  } else {
    player.missions.push({
      userMissionId: now(),
      missionId: mission.missionId,
      streak: 1,
      completedAt,
      isCompleted: mission.streak === 1 ? 1 : 0,
      customData,
    });
  }
  return true;
}

/** What a finished mission brings. A journey's step makes the mascot grow faster than a daily one. */
function reward(player: Player, mission: Mission) {
  moveCoins(player, mission.coin, 'MISSION', mission.name);
  player.badgeIds.push(...mission.badgeIds.filter((id) => !player.badgeIds.includes(id)));
  player.ownedItems.push(...mission.itemIds.filter((id) => !player.ownedItems.includes(id)));
  return grow(player, mission.missionType === 'JOURNEY' ? 220 : 20);
}

/**
 * Counts a step of the journey as done, as the server does after a mini game or a purchase: the next one, or the one of
 * `action`. Tells which it was.
 */
export function countStep(world: World, userId: string, action?: string) {
  const player = playerOf(world, userId);
  const done = new Set(player.missions.filter((row) => row.isCompleted).map(({ missionId }) => missionId));
  const next = seasonOf(world).missions.find(({ missionId, missionAction }) =>
    action ? missionAction === action : !done.has(missionId),
  );
  if (next && advance(player, next, null)) reward(player, next);
  return next?.missionAction;
}

/** A feature was used: that counts when it is what the journey asks for at this moment. */
export function countDoing(world: World, userId: string, actions: string[]) {
  const { doing } = playerOf(world, userId);
  if (doing && actions.includes(doing)) countStep(world, userId, doing);
}

export const routes: Routes = {
  'GET /api/dove/app/mission': (_, world) => {
    const rows = missionsOf(world);
    return fine({ rows, count: rows.length });
  },

  'GET /api/dove/app/user-mission': playing(({ missions: rows }, _, world) =>
    fine({
      rows: rows.map((row) => ({ ...row, V2_DOVE_MISSION: find(world, row.missionId) })),
      count: rows.length,
    }),
  ),

  'POST /api/dove/app/complete-mission': signed((player, { body, userId }, world) => {
    const mission = find(world, body.missionId);
    if (!mission) return bad('Không tìm thấy nhiệm vụ');
    if (!advance(player, mission, body.customData)) return bad('Bạn đã hoàn thành nhiệm vụ này rồi');
    const levelUp = reward(player, mission);
    if (mission.missionAction === 'CHECK_MOOD') countDoing(world, userId!, MOOD_STEPS);
    return fine({
      levelUp,
      coin: player.coin,
      zorbit: walletOf(world, userId!).point,
      badgeIds: mission.badgeIds,
    });
  }),

  'POST /api/dove/app/exchange-mission': signed((player, { body, userId }, world) => {
    const mission = find(world, body.missionId);
    if (!mission) return bad('Không tìm thấy nhiệm vụ');
    const price = Number(configOf(world)[`COIN_EXCHANGE_MISSION_${mission.missionAction}`]) || 500;
    if (player.coin < price) return bad('Bạn không đủ xu để đổi nhiệm vụ này');
    if (!advance(player, mission, null)) return bad('Bạn đã hoàn thành nhiệm vụ này rồi');
    moveCoins(player, -price, 'EXCHANGE_MISSION', mission.name);
    return fine({ coin: player.coin, zorbit: walletOf(world, userId!).point, badgeIds: mission.badgeIds });
  }),

  'POST /api/dove/app/update-user-mission': signed((player, { body, userId }, world) => {
    const row = player.missions.find(
      ({ userMissionId }) => String(userMissionId) === String(body.userMissionId),
    );
    if (!row) return bad('Không tìm thấy nhiệm vụ');
    row.customData = body.customData;
    credit(world, userId!, body.missionCommunityId);
    if (find(world, row.missionId)?.missionAction === 'CHECK_MOOD') countDoing(world, userId!, MOOD_STEPS);
    return fine(row);
  }),

  'POST /api/dove/app/mission/do-mission': signed((player, { body, userId }, world) => {
    player.doing = body.missionAction ?? null;
    // A comic is read in the app alone: nobody else would tell that it was.
    if (player.doing === 'CULTURE_JOURNEY_1') countStep(world, userId!, player.doing);
    return fine();
  }),
};
