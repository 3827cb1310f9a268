import type { ActionReducerMapBuilder, PayloadAction } from '@reduxjs/toolkit';
import type { Reward } from '@/services/api/DoveApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { rowsOf } from '@/services/http/rowsOf';
import type { Lifetimes } from '@/store/lifetimes';
import { replies } from '@/store/replies';
import { isYesterday } from '@/utils/days';
import { sameId } from '@/utils/sameId';
import { vietnamNow } from '@/utils/vietnamTime';
import { endMission } from '../begunMissions';
import type { DoveState, DoveUserMission, JourneyMission, CheckinTime } from '../DoveSlice';
import { missionsOf } from '../missionsOf';
import type { MissionResult } from '../operations';
import type * as operations from '../operations';
import { isoNow } from './isoNow';
import { setBalances } from './mascot';

export interface MissionsState {
  missions?: JourneyMission[];
  userMissions?: DoveUserMission[];
  /** What the user set out to do last, for the feature that does it to complete. Never stored. */
  pendingCompleteMission: string | null;
  /** All that they set out to do and haven't done yet: see `hasBegun`. */
  begunMissions: string[];
  /** Those among them that only a link from outside has begun. */
  offeredMissions: string[];
  /** Actions of the missions whose reward has been shown, whoever showed it. */
  rewarded: string[];
  checkinWatering: CheckinTime[];
  checkinRoastTurkey: CheckinTime[];
  checkinMakeBottery: CheckinTime[];
  /** Codes of the mini apps opened since the last clear. */
  openedMiniApps: string[];
}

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
    Object.assign(going, { customData, completedAt: isoNow(), isCompleted });
    return;
  }
  const isJourney = mission.missionType === 'JOURNEY';
  // The journey counts its completed rows: done once more, a step is still one.
  if (isJourney && state.userMissions?.some((row) => same(row.missionId) && row.isCompleted)) return;
  const isCompleted = isJourney || Number(mission.streak) === 1 ? 1 : 0;
  // What the server joins in later.
  const V2_DOVE_MISSION = { missionType: mission.missionType, streak: mission.streak };
  // What is done here counts at once, also while the list of what was done before is on its way.
  (state.userMissions ??= []).push({
    missionId,
    streak: 1,
    completedAt: isoNow(),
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

function begin(state: MissionsState, action: string | null | undefined) {
  state.pendingCompleteMission = action ?? null;
  state.begunMissions = action ? [...state.begunMissions.filter((one) => one !== action), action] : [];
}

const checkIn =
  (key: 'checkinWatering' | 'checkinRoastTurkey' | 'checkinMakeBottery') => (state: DoveState) => {
    state[key] = [...(state[key] ?? []), { time: vietnamNow() }];
  };

const start: MissionsState = {
  pendingCompleteMission: null,
  begunMissions: [],
  offeredMissions: [],
  rewarded: [],
  checkinWatering: [],
  checkinRoastTurkey: [],
  checkinMakeBottery: [],
  openedMiniApps: [],
};

/** The reply of an operation whose result is shown at once says nothing new. */
const shownBefore = () => {};

/** Missions, and how far the user is with them. */
export const missions = {
  state: start,
  lifetimes: {
    missions: 'always, served list',
    userMissions: 'untilLogout, served list',
    pendingCompleteMission: 'untilLogout, unstored',
    begunMissions: 'untilLogout, unstored',
    offeredMissions: 'untilLogout, unstored',
    rewarded: 'untilLogout, unstored',
    checkinWatering: 'untilLogout',
    checkinRoastTurkey: 'untilLogout',
    checkinMakeBottery: 'untilOtherUser',
    openedMiniApps: 'untilLogout',
  } satisfies Lifetimes<MissionsState>,
  reducers: {
    /** Begins a mission beside those begun before; without one nothing is under way any more. */
    setPendingCompleteMission(state: MissionsState, { payload }: PayloadAction<string | null | undefined>) {
      begin(state, payload);
      state.offeredMissions = payload ? state.offeredMissions.filter((one) => one !== payload) : [];
    },
    /** A link from outside has led to it: who does it there is rewarded, but no further link may say that it is done. */
    offerMission(state: MissionsState, { payload }: PayloadAction<string>) {
      if (!state.begunMissions.includes(payload)) state.offeredMissions.push(payload);
      begin(state, payload);
    },
    endMission: (state: DoveState, { payload }: PayloadAction<string | undefined>) =>
      endMission(state, payload),
    noteReward(state: MissionsState, { payload }: PayloadAction<string>) {
      if (!state.rewarded.includes(payload)) state.rewarded.push(payload);
    },
    /** The server hasn't counted the mission after all: its reward is still to come. */
    takeRewardBack(state: MissionsState, { payload }: PayloadAction<string>) {
      state.rewarded = state.rewarded.filter((one) => one !== payload);
    },
    watering: checkIn('checkinWatering'),
    roastTurkey: checkIn('checkinRoastTurkey'),
    makeBottery: checkIn('checkinMakeBottery'),
    openMiniApp(state: MissionsState, { payload }: PayloadAction<string>) {
      state.openedMiniApps = [...(state.openedMiniApps ?? []), payload];
    },
    clearMiniApps(state: MissionsState) {
      if (state.openedMiniApps?.length) state.openedMiniApps = [];
    },
  },
  replies(builder: ActionReducerMapBuilder<DoveState>) {
    const on = replies(builder);

    on<typeof operations.thunkGetAllMission>('dove/thunkGetAllMission', (state, { data }) => {
      state.missions = missionsOf(data?.rows);
    });
    on<typeof operations.thunkGetUserMission>('dove/thunkGetUserMission', (state, { data }) => {
      state.userMissions = rowsOf<DoveUserMission>(data?.rows, 'missionId', { isCompleted: false });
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
  },
};
