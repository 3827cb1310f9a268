import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type { ApiResponse, ServerValue } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { isJSONStringified } from '@/utils/isJSONStringified';
import type { DoveSeason, DoveState, JourneyMission, NamedUrl, PakoProfile } from './DoveSlice';
import * as operations from './operations';
import type { MissionResult } from './operations';
import { thunkGetDoveUser } from './profile';

type Reply = ApiResponse;
const now = () => dayjs().toISOString();
const after = (start: dayjs.Dayjs, seconds = 0) => start.add(Number(seconds) || 0, 'second');

/** The season's pictures by name; a name that comes again turns into a list. */
function foldTheme(theme: unknown): DoveSeason['theme'] {
  if (!Array.isArray(theme)) return (theme ?? undefined) as DoveSeason['theme'];
  const map: Record<string, ServerValue> = {};
  for (const { name, url } of theme as NamedUrl[]) {
    map[name] = name in map ? [...[map[name]].flat(), url] : url;
  }
  return map;
}

const foldConfig = (rows: { key: string; value: unknown }[]) =>
  Object.fromEntries(
    rows.map(({ key, value }) => [key, isJSONStringified(value) ? JSON.parse(value) : value]),
  );

const setBalances = (pako: PakoProfile | null, data: ServerValue) => {
  if (!pako) return;
  if (typeof data?.coin === 'number') pako.coin = data.coin;
  if (typeof data?.zorbit === 'number') pako.zorbit = data.zorbit;
};

const setCare = (pako: PakoProfile, data: ServerValue) => {
  if (data?.exp) pako.exp = data.exp;
  if (typeof data?.coin === 'number') pako.coin = data.coin;
};

const pay = (pako: PakoProfile, coin: unknown) => {
  if (typeof coin === 'number') pako.coin -= coin;
};

/** A day's progress on a mission: yesterday's unfinished entry goes on, else a new one begins. */
export function advanceMission(state: DoveState, { missionId, customData }: MissionResult) {
  const same = (id: unknown) => String(id) === String(missionId);
  const mission = state.missions.find((one) => same(one.missionId));
  if (!mission) return;
  const yesterday = dayjs().subtract(1, 'day');
  const going = state.userMissions.find(
    (row) => same(row.missionId) && !row.isCompleted && dayjs(row.completedAt).isSame(yesterday, 'day'),
  );
  if (going) {
    going.streak += 1;
    Object.assign(going, { customData, completedAt: now(), isCompleted: going.streak === mission.streak });
    return;
  }
  const isCompleted = mission.missionType === 'JOURNEY' || mission.streak === 1 ? 1 : 0;
  // What the server joins in later, so that a mission of several days counts as alive tomorrow.
  const V2_DOVE_MISSION = { missionType: mission.missionType, streak: mission.streak };
  state.userMissions.push({
    missionId,
    streak: 1,
    completedAt: now(),
    isCompleted,
    customData,
    V2_DOVE_MISSION,
  });
}

const reward = (state: DoveState, { data }: Reply) => {
  setBalances(state.pako, data);
  if (state.pako && Array.isArray(data?.badgeIds)) {
    state.pako.badgeIds = [...(state.pako.badgeIds ?? []), ...data.badgeIds];
  }
};

/** What the game's operations change, and when. */
export function doveReducers(builder: ActionReducerMapBuilder<DoveState>) {
  /** Changes the state with a reply that is a success. */
  const onSuccess = (
    thunk: { fulfilled: { match: (action: unknown) => boolean } },
    change: (state: DoveState, reply: Reply, arg: ServerValue) => void,
  ) =>
    builder.addMatcher(
      (action) => thunk.fulfilled.match(action),
      (state: DoveState, action: ServerValue) => {
        if (isSuccess(action.payload)) change(state, action.payload, action.meta.arg);
      },
    );

  const refused = (state: DoveState, { payload }: { payload?: unknown }) => {
    const user = (payload as Reply | undefined)?.user;
    if (user) state.pako = user;
  };

  builder
    .addCase(operations.thunkFeed.pending, ({ pako }, { meta }) => {
      if (!pako) return;
      pay(pako, meta.arg.coin);
      pako.FEED_STATUS = 'EATING';
    })
    .addCase(operations.thunkFeed.rejected, refused)
    .addCase(operations.thunkSleep.pending, ({ pako }, { meta }) => {
      if (!pako) return;
      pay(pako, meta.arg.coin);
      const start = dayjs();
      const wake = after(start, meta.arg.sleepTimeInSeconds);
      pako.lastSleeping = start.toISOString();
      pako.SLEEP_STATUS = 'SLEEPING';
      pako.wakeAt = wake.toISOString();
      pako.requireSleepAt = after(wake, meta.arg.wakeTimeInSeconds).toISOString();
    })
    .addCase(operations.thunkSleep.rejected, refused)
    .addCase(operations.thunkEquipItem.pending, ({ pako, allItems }, { meta }) => {
      const next = allItems.find(({ itemId }) => itemId === meta.arg);
      if (!pako || !next) return;
      const worn = pako.equippedItems ?? [];
      const replaced = allItems.find(
        ({ itemId, itemType }) => itemType === next.itemType && worn.includes(itemId),
      );
      pako.equippedItems = [...worn.filter((id) => id !== replaced?.itemId), meta.arg];
    })
    .addCase(operations.thunkUnequipItem.pending, ({ pako }, { meta }) => {
      const at = pako?.equippedItems?.indexOf(meta.arg) ?? -1;
      if (at >= 0) pako?.equippedItems?.splice(at, 1);
    })
    .addCase(operations.thunkCompleteMission.pending, (state, { meta }) => {
      state.pendingCompleteMission = null;
      advanceMission(state, meta.arg);
    })
    .addCase(operations.thunkExchangeMission.fulfilled, (state) => {
      state.pendingCompleteMission = null;
    })
    .addCase(operations.thunkUpdateUserMission.pending, (state, { meta }) => {
      const { userMissionId, customData } = meta.arg;
      const row = state.userMissions.find((one) => String(one.userMissionId) === String(userMissionId));
      const list: unknown = row?.customData;
      if (row && Array.isArray(list) && list.length)
        row.customData = [...list.slice(0, -1), customData.at(-1)];
    });

  onSuccess(thunkGetDoveUser, (state, { data }) => {
    state.pako = data;
  });
  onSuccess(operations.thunkGetDoveSeason, (state, { data }) => {
    state.season = data && { ...data, theme: foldTheme(data.theme) };
  });
  onSuccess(operations.thunkGetDoveConfig, (state, { data }) => {
    state.config = foldConfig(data?.rows ?? []);
  });
  onSuccess(operations.thunkGetRankRaces, (state, { data }) => {
    state.rankRaces = data;
  });
  onSuccess(operations.thunkGetAllItem, (state, { data }) => {
    state.allItems = data?.rows ?? [];
  });
  onSuccess(operations.thunkGetAllMission, (state, { data }) => {
    state.missions = ((data?.rows ?? []) as JourneyMission[])
      .filter(({ status }) => status && status !== '0')
      .sort((a, b) => a.missionOrder - b.missionOrder);
  });
  onSuccess(operations.thunkGetUserMission, (state, { data }) => {
    state.userMissions = data?.rows ?? [];
  });
  onSuccess(operations.thunkGetAllBadges, (state, { data }) => {
    state.badges = data?.rows ?? [];
  });
  onSuccess(operations.thunkGetAllPets, (state, { data }) => {
    state.allPets = data;
  });
  onSuccess(operations.thunkGetMyPets, (state, { data }) => {
    state.myPets = data;
  });
  onSuccess(operations.thunkGetS2SProfile, (state, { data }) => {
    state.s2sProfile = data;
  });
  onSuccess(operations.thunkFeed, ({ pako }, { data }) => {
    if (!pako) return;
    setCare(pako, data);
    Object.assign(pako, { lastFeeding: now(), requireFeedAt: data?.requireFeedAt, FEED_STATUS: 'FULL' });
  });
  onSuccess(operations.thunkSleep, ({ pako }, { data }) => {
    if (!pako) return;
    setCare(pako, data);
    const { requireSleepAt, wakeAt } = data ?? {};
    Object.assign(pako, { lastSleeping: now(), requireSleepAt, wakeAt, SLEEP_STATUS: 'SLEEPING' });
  });
  onSuccess(operations.thunkBuyItem, (state, { data }, purchase) => {
    state.justBoughtItemId = purchase;
    setBalances(state.pako, data);
    if (state.pako) state.pako.ownedItems = [...(state.pako.ownedItems ?? []), purchase.itemId];
  });
  onSuccess(operations.thunkFlexBadge, ({ pako }, _, badgeId) => {
    if (pako) pako.flexBadge = badgeId;
  });
  onSuccess(operations.thunkCompleteMission, reward);
  onSuccess(operations.thunkExchangeMission, (state, reply, result) => {
    reward(state, reply);
    advanceMission(state, result);
  });
}
