/*
 * Turns the contest's requests into thunks: each passes what it was dispatched with to
 * CommunityApi or NotificationApi, and the answer becomes the payload of its fulfilled action.
 * Nothing here writes to the store itself; that is left to whoever listens for these type strings.
 * Only completing a mission takes a further step, since it may dispatch two of the other thunks to
 * learn what has counted.
 */
import { CommunityApi } from '@/services/api/CommunityApi';
import { NotificationApi } from '@/services/api/NotificationApi';
import { orReload } from '@/services/http/untilAnswered';
import { createAppAsyncThunk } from '../createAppAsyncThunk';

type Id = string | number;

/**
 * The "community/" prefix keeps this apart from the stars' operation of the same name, for which
 * QozStarSlice listens under plain "thunkGetRewards".
 */
export const thunkGetRewards = createAppAsyncThunk('community/thunkGetRewards', (query?: object) =>
  CommunityApi.getRewards(query),
);
export const thunkMyCommunity = createAppAsyncThunk('community/thunkMyCommunity', () =>
  CommunityApi.getMyCommunity(),
);
/**
 * Page and limit are fixed, so a caller can ask for no more than these ten places.
 */
export const thunkGetRankSchool = createAppAsyncThunk('community/thunkGetRankSchool', () =>
  CommunityApi.getRankSchool({ limit: 10, page: 0 }),
);
export const thunkJoinSchool = createAppAsyncThunk('community/thunkJoinSchool', (schoolId: Id) =>
  CommunityApi.joinCommunity(schoolId),
);
export const thunkGetMissions = createAppAsyncThunk('community/thunkGetMissions', () =>
  CommunityApi.getCommunityMissions(),
);
export const thunkMyMissions = createAppAsyncThunk('community/thunkMyMissions', () =>
  CommunityApi.getMyMissions(),
);
export const thunkMyMissionsToday = createAppAsyncThunk('community/thunkMyMissionsToday', () =>
  CommunityApi.getMyMissionsToday(),
);
export const thunkCommunityConfig = createAppAsyncThunk('community/thunkCommunityConfig', () =>
  CommunityApi.getCommunityConfig(),
);

export interface ContestCompletion {
  missionId: Id;
  /** What the feature that did the mission has to say. */
  customData?: unknown;
  actionCode?: string;
}
/**
 * The completion is copied one level deep before it is sent, so `customData` is still the caller's
 * own object.
 */
export const thunkCompleteMission = createAppAsyncThunk(
  'community/thunkCompleteMission',
  (completion: ContestCompletion, { dispatch }) =>
    // A lost reply may have counted: the day's list tells, and the map announces what is new in it.
    orReload(CommunityApi.completeMission({ ...completion }), 'contest missions', async () => {
      // Awaited without `unwrap`, so a rejection here doesn't throw and the day's list is still
      // asked for, after this one has settled.
      await dispatch(thunkMyMissions());
      // `unwrap` hands `orReload` the day's list itself instead of the action around it, and
      // throws if that thunk was rejected.
      return dispatch(thunkMyMissionsToday()).unwrap();
    }),
);

export const thunkGetMySchoolNumMember = createAppAsyncThunk(
  'community/thunkGetMySchoolNumMember',
  (school: { schoolId: Id }) => CommunityApi.getNumMemberOfSchool(school),
);
export const thunkGetThisWeekRank = createAppAsyncThunk(
  'community/thunkGetThisWeekRank',
  (week: { weekIndex: number; from?: string; to?: string }) => CommunityApi.getRankSchoolByDate(week),
);
export const thunkGetGiveAway = createAppAsyncThunk('community/thunkGetGiveAway', () =>
  CommunityApi.getGiveAway(),
);
export const thunkRewardDoublePoint = createAppAsyncThunk('community/thunkRewardDoublePoint', () =>
  CommunityApi.rewardDoublePoint(),
);
/**
 * Takes the bare id and wraps it: dispatched with 5, it sends `{ rewardHistoryId: 5 }`.
 */
export const thunkRedeemDoublePoint = createAppAsyncThunk(
  'community/thunkRedeemDoublePoint',
  (rewardHistoryId: Id) => CommunityApi.redeemReward({ rewardHistoryId }),
);

/** The contest has an inbox of its own on the chat host. */
export const thunkGetNotifications = createAppAsyncThunk(
  'community/thunkGetNotifications',
  ({ page, limit }: { page: number; limit: number }) =>
    NotificationApi.getNotificationList(page, limit, 'COMMUNITY'),
);
export const thunkGetNotificationDetail = createAppAsyncThunk(
  'community/thunkGetNotificationDetail',
  (notificationId: Id) => NotificationApi.detail(notificationId),
);
