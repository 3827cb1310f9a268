import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { replies } from '@/store/replies';
import { withPage } from '@/store/withPage';
import { sameId } from '@/utils/sameId';
import { vietnamNow } from '@/utils/vietnamTime';
import type { CommunityState } from './CommunitySlice';
import { isFriendTask } from './friendTasks';
import type * as operations from './operations';
import type {
  CommunityMission,
  CommunityOffer,
  CommunityReward,
  CommunitySchool,
  CommunityUserMission,
} from './records';

/** What the map reads of a mission without a second look. */
const MISSION = { level: '', requireMission: [] };
const isShown = ({ status }: { status?: number | string }) => Number(status) === 1;

/** What the contest's operations change, and when. */
export function communityReducers(builder: ActionReducerMapBuilder<CommunityState>) {
  const on = replies(builder);

  on<typeof operations.thunkGetRewards>('community/thunkGetRewards', (state, { data }) => {
    const rows = rowsOf<CommunityReward>(data?.rows, 'name').filter(isShown);
    state.rewards = rows.sort((a, b) => a.order - b.order);
  });
  on<typeof operations.thunkMyCommunity>('community/thunkMyCommunity', (state, { data }) => {
    state.myCommunity = data ?? null;
  });
  on<typeof operations.thunkJoinSchool>('community/thunkJoinSchool', (state, { data }) => {
    state.myCommunity = data ?? null;
  });

  on<typeof operations.thunkGetRankSchool>('community/thunkGetRankSchool', (state, { data }) => {
    state.topSchool = rowsOf<CommunitySchool>(data?.rows, 'name').filter(isShown);
    if (data?.mySchoolRank) state.mySchoolRankFinal = data.mySchoolRank.rank;
  });
  on<typeof operations.thunkGetThisWeekRank>(
    'community/thunkGetThisWeekRank',
    (state, { data }, { weekIndex }) => {
      if (data?.mySchoolRank) state.mySchoolRankThisWeek = { weekIndex, weekRank: data.mySchoolRank.rank };
    },
  );
  on<typeof operations.thunkGetMySchoolNumMember>(
    'community/thunkGetMySchoolNumMember',
    (state, { data }) => {
      state.mySchoolNumMember = data ?? 0;
    },
  );

  on<typeof operations.thunkGetMissions>('community/thunkGetMissions', (state, { data }) => {
    const rows = rowsOf<CommunityMission>(data, 'missionId', MISSION).filter(isShown);
    state.missions = rows.sort((a, b) => a.missionOrder - b.missionOrder);
  });
  on<typeof operations.thunkMyMissions>('community/thunkMyMissions', (state, { data }) => {
    state.myMissions = rowsOf<CommunityUserMission>(data, 'missionId');
  });
  on<typeof operations.thunkMyMissionsToday>('community/thunkMyMissionsToday', (state, { data }) => {
    state.myMissionToday = rowsOf<CommunityUserMission>(data, 'missionId');
  });
  on<typeof operations.thunkCompleteMission>(
    'community/thunkCompleteMission',
    (state, { data }, { missionId: named, actionCode }) => {
      const missionId = isFriendTask(actionCode)
        ? state.missions?.find(({ missionOrder }) => sameId(missionOrder, named))?.missionId
        : named;
      // The map asks for its lists itself.
      if (missionId === undefined) return;
      const { point, customData, isCompleted, turnPromotion } = data ?? {};
      const done = { missionId, point, createdAt: vietnamNow(), customData, isCompleted, turnPromotion };
      (state.myMissions ??= []).push(done);
      (state.myMissionToday ??= []).push({ ...done });
    },
    {
      failed: () => {},
      // The user may have begun another one meanwhile: that still waits for its own completion.
      after: (state, { missionId }) => {
        state.begunMissions = state.begunMissions.filter((one) => !sameId(one.missionId, missionId));
        state.pendingCompleteMission = state.begunMissions.at(-1);
      },
    },
  );

  on<typeof operations.thunkCommunityConfig>('community/thunkCommunityConfig', (state, { data }) => {
    const rows = rowsOf<{ key: string; value: unknown }>(data, 'key');
    state.config = Object.fromEntries(rows.map(({ key, value }) => [key, value]));
  });
  on<typeof operations.thunkGetGiveAway>('community/thunkGetGiveAway', (state, { data }) => {
    state.giveAway = rowsOf<CommunityOffer>(data, 'rewardHistoryId');
  });
  on<typeof operations.thunkRewardDoublePoint>(
    'community/thunkRewardDoublePoint',
    (state, { data }) => {
      state.rewardDoublePoint = data ?? null;
    },
    {
      failed: (state) => {
        state.rewardDoublePoint = null;
      },
    },
  );
  on<typeof operations.thunkRedeemDoublePoint>('community/thunkRedeemDoublePoint', (state) => {
    if (state.rewardDoublePoint) state.rewardDoublePoint.redeemed = 1;
  });

  on<typeof operations.thunkGetNotifications>(
    'community/thunkGetNotifications',
    ({ notification }, { notifications, total }, { page, limit }) => {
      const held = { rows: notification.notifications, page: notification.page };
      const loaded = { rows: rowsOf<NotificationRecord>(notifications, 'notificationId'), page };
      const now = withPage(held, loaded, 'notificationId');
      Object.assign(notification, { total: total ?? 0, limit, notifications: now.rows, page: now.page });
    },
    { loading: ({ notification }) => notification },
  );
  on<typeof operations.thunkGetNotificationDetail>(
    'community/thunkGetNotificationDetail',
    ({ notification: { notifications } }, { notification }) => {
      if (!notification) return;
      const held = notifications.find((one) => sameId(one.notificationId, notification.notificationId));
      if (held) Object.assign(held, notification);
      else notifications.push(notification);
    },
    {
      // Opened is opened, whatever the server says.
      after: ({ notification }, id) => {
        notification.read[Number(id)] = {};
      },
    },
  );
}
