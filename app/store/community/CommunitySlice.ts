import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import type { Lifetimes } from '@/store/lifetimes';
import { sameId } from '@/utils/sameId';
import { communityReducers } from './communityReducers';
import type {
  CommunityMembership,
  CommunityMission,
  CommunityOffer,
  CommunityReward,
  CommunitySchool,
  CommunityUserMission,
  DoublePointReward,
} from './records';

/** The contest mission that the user set out to do elsewhere in the app. */
export interface PendingCommunityMission {
  actionCode: string;
  missionId: number | string;
  appId?: string | number;
}

export interface CommunityState {
  rewards?: CommunityReward[];
  myCommunity: CommunityMembership | null;
  topSchool?: CommunitySchool[];
  mySchoolRankFinal?: number;
  mySchoolRankThisWeek?: { weekIndex: number; weekRank: number };
  mySchoolNumMember?: number;
  missions?: CommunityMission[];
  myMissions?: CommunityUserMission[];
  myMissionToday?: CommunityUserMission[];
  missionIntroShow: Record<string, 1>;
  giveAway?: CommunityOffer[];
  rewardDoublePoint?: DoublePointReward | null;
  notification: {
    limit: number;
    page: number;
    total: number;
    loadingState: 'idle' | 'loading';
    notifications: NotificationRecord[];
    read: Record<string, object>;
  };
  config: Record<string, unknown>;
  /** What the user set out to do last. */
  pendingCompleteMission?: PendingCommunityMission;
  /** All that they set out to do and haven't done yet: see `begunTask`. */
  begunMissions: PendingCommunityMission[];
}

const initialState: CommunityState = {
  myCommunity: null,
  missionIntroShow: {},
  notification: { limit: 10, page: 0, total: 0, loadingState: 'idle', notifications: [], read: {} },
  config: {},
  begunMissions: [],
};

export const communityLifetimes: Lifetimes<CommunityState> = {
  rewards: 'always, served list',
  myCommunity: 'untilLogout',
  topSchool: 'always, served list',
  mySchoolRankFinal: 'untilLogout, served number',
  mySchoolRankThisWeek: 'untilOtherUser, served record',
  mySchoolNumMember: 'untilLogout, served number',
  missions: 'always, served list',
  myMissions: 'untilLogout, served list',
  myMissionToday: 'untilLogout, served list',
  missionIntroShow: 'untilLogout',
  giveAway: 'untilLogout, served list',
  rewardDoublePoint: 'untilLogout, served record',
  notification: { rest: 'untilLogout', limit: 'always', total: 'untilOtherUser' },
  config: 'always',
  pendingCompleteMission: 'untilLogout, unstored',
  begunMissions: 'untilLogout, unstored',
};

export const CommunitySlice = createSlice({
  name: 'slice/CommunitySlice',
  initialState,
  reducers: {
    setPendingCompleteMission(state, { payload }: PayloadAction<PendingCommunityMission | undefined>) {
      state.pendingCompleteMission = payload;
      const others = state.begunMissions.filter((one) => !sameId(one.missionId, payload?.missionId));
      state.begunMissions = payload ? [...others, payload] : [];
    },
    setMissionIntroShow(state, { payload }: PayloadAction<string>) {
      state.missionIntroShow[payload] = 1;
    },
    readNotification({ notification }, { payload }: PayloadAction<number | string>) {
      notification.read[Number(payload)] = {};
    },
    readAllNotifications({ notification }) {
      for (const { notificationId } of notification.notifications) {
        notification.read[Number(notificationId)] = {};
      }
    },
  },
  extraReducers: communityReducers,
});

export const CommunityActions = CommunitySlice.actions;
