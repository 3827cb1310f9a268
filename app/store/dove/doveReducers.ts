import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type { RankRace, Reward } from '@/services/api/DoveApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { inForm, rowsOf } from '@/services/http/rowsOf';
import { replies } from '@/store/replies';
import { isYesterday } from '@/utils/days';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { sameId } from '@/utils/sameId';
import { serverNow } from '@/utils/serverTime';
import { missionsOf } from './missions';
import type {
  Badge,
  ClosetItem,
  DoveSeason,
  DoveState,
  DoveUserMission,
  NamedUrl,
  PakoProfile,
} from './DoveSlice';
import type * as operations from './operations';
import { endMission } from './begunMissions';
import type { MissionResult } from './operations';
import type { thunkGetDoveUser } from './profile';

const now = () => new Date(serverNow()).toISOString();
const after = (start: dayjs.Dayjs, seconds = 0) => start.add(Number(seconds) || 0, 'second');

const pakoOf = (data: PakoProfile | null | undefined): PakoProfile | null => {
  if (!data) return null;
  const pako = inForm(data, { ownedItems: [], equippedItems: [], badgeIds: [], levelCode: '' });
  return pako.Level ? { ...pako, Level: inForm(pako.Level, { pakoSticker: [] }) } : pako;
};

/** The season's pictures by name; a name that comes again turns into a list. */
function foldTheme(theme: unknown): DoveSeason['theme'] {
  if (!Array.isArray(theme)) return (theme ?? undefined) as DoveSeason['theme'];
  const map: Record<string, string | string[]> = {};
  for (const { name, url } of rowsOf<NamedUrl>(theme, 'name')) {
    map[name] = name in map ? [...[map[name]].flat(), url] : url;
  }
  return map;
}

const foldConfig = (rows: { key: string; value: unknown }[]) =>
  Object.fromEntries(
    rows.map(({ key, value }) => [key, isJSONStringified(value) ? JSON.parse(value) : value]),
  );

const setBalances = (pako: PakoProfile | null, data: Reward | undefined) => {
  if (!pako) return;
  if (typeof data?.coin === 'number') pako.coin = data.coin;
  if (typeof data?.zorbit === 'number') pako.zorbit = data.zorbit;
};

const setCare = (pako: PakoProfile, data: { exp?: number; coin?: number } | undefined) => {
  if (data?.exp) pako.exp = data.exp;
  if (typeof data?.coin === 'number') pako.coin = data.coin;
};

const pay = (pako: PakoProfile, coin: unknown) => {
  if (typeof coin === 'number') pako.coin -= coin;
};

const actionOf = ({ missions }: DoveState, { missionId }: MissionResult) =>
  missions?.find((one) => sameId(one.missionId, missionId))?.missionAction;

/** A day's progress on a mission: yesterday's unfinished entry goes on, else a new one begins. */
export function advanceMission(state: DoveState, { missionId, customData }: MissionResult) {
  const same = (id: unknown) => String(id) === String(missionId);
  const mission = state.missions?.find((one) => same(one.missionId));
  if (!mission) return;
  const going = state.userMissions?.find(
    (row) => same(row.missionId) && !row.isCompleted && isYesterday(row.completedAt),
  );
  if (going) {
    going.streak = Number(going.streak) + 1;
    const isCompleted = going.streak === Number(mission.streak);
    Object.assign(going, { customData, completedAt: now(), isCompleted });
    return;
  }
  const isJourney = mission.missionType === 'JOURNEY';
  // The journey counts its completed rows: done once more, a step is still one.
  if (isJourney && state.userMissions?.some((row) => same(row.missionId) && row.isCompleted)) return;
  const isCompleted = isJourney || Number(mission.streak) === 1 ? 1 : 0;
  // What the server joins in later, so that a mission of several days counts as alive tomorrow.
  const V2_DOVE_MISSION = { missionType: mission.missionType, streak: mission.streak };
  // What is done here counts at once, also while the list of what was done before is on its way.
  (state.userMissions ??= []).push({
    missionId,
    streak: 1,
    completedAt: now(),
    isCompleted,
    customData,
    V2_DOVE_MISSION,
  });
}

const reward = (state: DoveState, { data }: ApiResponse<Reward>) => {
  setBalances(state.pako, data);
  if (state.pako && Array.isArray(data?.badgeIds)) {
    state.pako.badgeIds = [...(state.pako.badgeIds ?? []), ...data.badgeIds];
  }
};

/** The reply of an operation whose result is shown at once says nothing new. */
const shownBefore = () => {};

/**
 * A refusal of care brings the mascot's record as it really is. Without one, only what the operation itself changed is
 * put back, unless a newer record has done so: the server's own word follows as soon as it can be asked.
 */
const refused =
  <Care extends { coin?: number }>(putBack: (pako: PakoProfile) => boolean) =>
  (state: DoveState, reply: unknown, { coin }: Care) => {
    const user = (reply as { user?: PakoProfile } | undefined)?.user;
    if (user) state.pako = pakoOf(user);
    else if (state.pako && putBack(state.pako) && typeof coin === 'number') pay(state.pako, -coin);
  };

/** Only a hungry mascot is fed, and only a sleepy one put to bed. */
const stillHungry = (pako: PakoProfile) => {
  if (pako.FEED_STATUS !== 'EATING') return false;
  pako.FEED_STATUS = 'HUNGRY';
  return true;
};
const stillSleepy = (pako: PakoProfile) => {
  if (pako.SLEEP_STATUS !== 'SLEEPING') return false;
  Object.assign(pako, { SLEEP_STATUS: 'SLEEPY', requireSleepAt: pako.lastSleeping, wakeAt: null });
  return true;
};

/** What the game's operations change, and when. */
export function doveReducers(builder: ActionReducerMapBuilder<DoveState>) {
  const on = replies(builder);

  on<typeof thunkGetDoveUser>('dove/thunkGetDoveUser', (state, { data }) => {
    state.pako = pakoOf(data);
  });
  on<typeof operations.thunkGetDoveSeason>('dove/thunkGetDoveSeason', (state, { data }) => {
    state.season = data ? { ...data, theme: foldTheme(data.theme) } : null;
  });
  on<typeof operations.thunkGetDoveConfig>('dove/thunkGetDoveConfig', (state, { data }) => {
    state.config = foldConfig(rowsOf(data?.rows, 'key'));
  });
  on<typeof operations.thunkGetRankRaces>('dove/thunkGetRankRaces', (state, { data }) => {
    state.rankRaces = rowsOf<RankRace>(data, 'rankRaceCode');
  });
  on<typeof operations.thunkGetAllItem>('dove/thunkGetAllItem', (state, { data }) => {
    state.allItems = rowsOf<ClosetItem>(data?.rows, 'itemId');
  });
  on<typeof operations.thunkGetAllMission>('dove/thunkGetAllMission', (state, { data }) => {
    state.missions = missionsOf(data?.rows);
  });
  on<typeof operations.thunkGetUserMission>('dove/thunkGetUserMission', (state, { data }) => {
    state.userMissions = rowsOf<DoveUserMission>(data?.rows, 'missionId');
  });
  on<typeof operations.thunkGetAllBadges>('dove/thunkGetAllBadge', (state, { data }) => {
    state.badges = rowsOf<Badge>(data?.rows, 'badgeId');
  });

  on<typeof operations.thunkFeed>(
    'dove/thunkFeed',
    ({ pako }, { data }) => {
      if (!pako) return;
      setCare(pako, data);
      Object.assign(pako, { lastFeeding: now(), requireFeedAt: data?.requireFeedAt, FEED_STATUS: 'FULL' });
    },
    {
      before: ({ pako }, { coin }) => {
        if (!pako) return;
        pay(pako, coin);
        pako.FEED_STATUS = 'EATING';
      },
      failed: refused(stillHungry),
    },
  );
  on<typeof operations.thunkSleep>(
    'dove/thunkSleep',
    ({ pako }, { data }) => {
      if (!pako) return;
      setCare(pako, data);
      const { requireSleepAt, wakeAt } = data ?? {};
      Object.assign(pako, { lastSleeping: now(), requireSleepAt, wakeAt, SLEEP_STATUS: 'SLEEPING' });
    },
    {
      before: ({ pako }, { coin, sleepTimeInSeconds, wakeTimeInSeconds }) => {
        if (!pako) return;
        pay(pako, coin);
        const start = dayjs(serverNow());
        const wake = after(start, sleepTimeInSeconds);
        pako.lastSleeping = start.toISOString();
        pako.SLEEP_STATUS = 'SLEEPING';
        pako.wakeAt = wake.toISOString();
        pako.requireSleepAt = after(wake, wakeTimeInSeconds).toISOString();
      },
      failed: refused(stillSleepy),
    },
  );

  on<typeof operations.thunkBuyItem>('dove/thunkBuyItem', (state, { data }, purchase) => {
    state.justBoughtItemId = purchase;
    setBalances(state.pako, data);
    if (state.pako) state.pako.ownedItems = [...(state.pako.ownedItems ?? []), purchase.itemId];
  });
  on<typeof operations.thunkEquipItem>('dove/thunkEquipItem', shownBefore, {
    before: ({ pako, allItems }, wanted) => {
      const next = allItems?.find(({ itemId }) => itemId === wanted);
      if (!pako || !next) return;
      const worn = pako.equippedItems ?? [];
      const replaced = allItems?.find(
        ({ itemId, itemType }) => itemType === next.itemType && worn.some((id) => sameId(id, itemId)),
      );
      pako.equippedItems = [...worn.filter((id) => !sameId(id, replaced?.itemId)), wanted];
    },
  });
  on<typeof operations.thunkUnequipItem>('dove/thunkUnequipItem', shownBefore, {
    before: ({ pako }, itemId) => {
      const at = pako?.equippedItems?.indexOf(itemId) ?? -1;
      if (at >= 0) pako?.equippedItems?.splice(at, 1);
    },
  });
  on<typeof operations.thunkFlexBadge>('dove/thunkFlexBadge', ({ pako }, _, badgeId) => {
    if (pako) pako.flexBadge = badgeId;
  });

  on<typeof operations.thunkCompleteMission>('dove/thunkCompleteMission', reward, {
    before: (state, result) => {
      endMission(state, actionOf(state, result));
      advanceMission(state, result);
    },
  });
  on<typeof operations.thunkExchangeMission>(
    'dove/thunkExchangeMission',
    (state, reply, result) => {
      reward(state, reply);
      advanceMission(state, result);
    },
    {
      after: (state, result) => endMission(state, actionOf(state, result)),
    },
  );
  on<typeof operations.thunkUpdateUserMission>('dove/thunkUpdateUserMission', shownBefore, {
    before: ({ userMissions }, { userMissionId, customData }) => {
      const row = userMissions?.find((one) => String(one.userMissionId) === String(userMissionId));
      const list: unknown = row?.customData;
      if (row && Array.isArray(list) && list.length)
        row.customData = [...list.slice(0, -1), customData.at(-1)];
    },
  });
}
