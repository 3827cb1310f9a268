import { AccountActions } from '@/store/account/AccountSlice';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { store } from '../store';
import { CommunityActions } from './CommunitySlice';
import * as contest from './operations';

const standin = withStandin();
const state = () => store.getState().community;
const [ANH, HUY] = ['100201', '100202'];

beforeEach(() => {
  standin().clearOrders();
  logIn(standin());
});
afterEach(() => void store.dispatch(AccountActions.logout()));

it('knows a student, their school and its place', async () => {
  await store.dispatch(contest.thunkMyCommunity());
  await store.dispatch(contest.thunkGetRankSchool());
  const { schoolId } = state().myCommunity!;
  await store.dispatch(contest.thunkGetMySchoolNumMember({ schoolId: schoolId! }));
  await store.dispatch(contest.thunkGetThisWeekRank({ weekIndex: 2, from: '2026-12-07 00:00:00' }));
  expect(state()).toMatchObject({
    myCommunity: { VELKOR_COMMUNITY_SCHOOL: { mySchoolRank: 2 } },
    topSchool: { length: 10 },
    mySchoolRankFinal: 2,
    mySchoolNumMember: 1102,
    mySchoolRankThisWeek: { weekIndex: 2, weekRank: expect.any(Number) },
  });
});

it('lets a newcomer join a school once', async () => {
  store.dispatch(AccountActions.logout());
  logIn(standin(), HUY);
  await store.dispatch(contest.thunkMyCommunity());
  expect(state().myCommunity).not.toHaveProperty('VELKOR_COMMUNITY_SCHOOL');
  await store.dispatch(contest.thunkJoinSchool(12));
  await store.dispatch(contest.thunkJoinSchool(11));
  expect(state().myCommunity).toMatchObject({ VELKOR_COMMUNITY_SCHOOL: { schoolId: 12 } });
});

it('shows what is on, in its order, and the settings as they are sent', async () => {
  const rows = [3, 1, 2].map((order) => ({ name: `R${order}`, order, status: order === 3 ? 0 : 1 }));
  standin().order('/app/reward', { body: { status: '0', data: { rows } } });
  await store.dispatch(contest.thunkGetRewards());
  expect(state().rewards!.map(({ name }) => name)).toEqual(['R1', 'R2']);
  await store.dispatch(contest.thunkGetMissions());
  expect(state().missions!.map(({ missionOrder }) => missionOrder)).toEqual(
    Array.from({ length: 60 }, (_, i) => i + 1),
  );

  const settings = [
    { key: 'a', value: '{"b":1}' },
    { key: 'c', value: 1 },
    { key: 'c', value: 2 },
  ];
  standin().order('/app/config', { body: { status: 0, data: settings } });
  await store.dispatch(contest.thunkCommunityConfig());
  expect(state().config).toEqual({ a: '{"b":1}', c: 2 });
});

it.each<[what: string, order: object | null, added: number]>([
  ['counted', null, 1],
  ['refused', { body: { status: 1 } }, 0],
  ['lost', { drop: true }, 0],
])('lets go of the pending mission once it was %s', async (_, order, added) => {
  await store.dispatch(contest.thunkMyMissions());
  const before = state().myMissions!.length;
  store.dispatch(CommunityActions.setPendingCompleteMission({ actionCode: 'DRESS_UP', missionId: 520 }));
  if (order) standin().order('/mission/complete', order);
  await store.dispatch(contest.thunkCompleteMission({ missionId: 520, customData: { done: 1 } }));
  expect(state().pendingCompleteMission).toBeUndefined();
  expect(state().myMissions).toHaveLength(before + added);
  if (added)
    expect(state().myMissionToday!.at(-1)).toMatchObject({ missionId: 520, isCompleted: 1, point: 60 });
});

it('leaves the next mission pending when the last one is counted late', async () => {
  const next = { actionCode: 'MINIAPP', missionId: 521 };
  const counted = store.dispatch(contest.thunkCompleteMission({ missionId: 520 }));
  store.dispatch(CommunityActions.setPendingCompleteMission(next));
  await counted;
  expect(state().pendingCompleteMission).toEqual(next);
});

it('pages the inbox of the contest: each page once, a failed one not at all', async () => {
  const page = (number: number, ...ids: number[]) =>
    standin().order('/notification/my', {
      body: {
        result: 'success',
        total: 9,
        totalUnreadCount: 0,
        notifications: ids.map((notificationId) => ({ notificationId, title: String(number) })),
      },
    });
  const load = async (number: number) => {
    await store.dispatch(contest.thunkGetNotifications({ page: number, limit: 2 }));
    return state().notification.notifications.map(({ notificationId }) => notificationId);
  };
  page(0, 9, 8);
  expect(await load(0)).toEqual([9, 8]);
  // A new one has pushed 8 to the next page
  page(1, 8, 7);
  expect(await load(1)).toEqual([9, 8, 7]);
  page(1, 8, 7);
  expect(await load(1)).toEqual([9, 8, 7]);
  standin().order('/notification/my', { status: 500 });
  expect(await load(2)).toEqual([9, 8, 7]);
  expect(state().notification).toMatchObject({ page: 1, total: 9, loadingState: 'idle' });

  standin().order('/view/8', { body: { result: 'failed' } });
  await store.dispatch(contest.thunkGetNotificationDetail('8'));
  expect(state().notification.read).toHaveProperty('8');
  page(0, 10);
  expect(await load(0)).toEqual([10]);
});

it('knows the double points of the day until there are none', async () => {
  await store.dispatch(contest.thunkRewardDoublePoint());
  const { rewardHistoryId } = state().rewardDoublePoint!;
  await store.dispatch(contest.thunkRedeemDoublePoint(rewardHistoryId));
  expect(state().rewardDoublePoint?.redeemed).toBe(1);
  await store.dispatch(contest.thunkRewardDoublePoint());
  expect(state().rewardDoublePoint?.redeemed).toBe(1);
  expect(standin().world.contest![ANH].taken).toHaveProperty(String(rewardHistoryId));
  await store.dispatch(contest.thunkRedeemDoublePoint(0));
  standin().order('/reward-double', { body: { status: 1 } });
  await store.dispatch(contest.thunkRewardDoublePoint());
  expect(state().rewardDoublePoint).toBeNull();
});
