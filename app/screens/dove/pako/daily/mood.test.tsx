import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { DoveApi } from '@/services/api/DoveApi';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { CommunityActions } from '@/store/community/CommunitySlice';
import { selectDailyMissions } from '@/store/dove/selectors';
import { DoveActions } from '@/store/dove/DoveSlice';
import { store } from '@/store/store';
import { vietnamDay } from '@/utils/vietnamTime';
import DoveTodayHowAreYou from './DoveTodayHowAreYou';

jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => () => {} }));

const area = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const reply = (type: string, rows: object[]) =>
  store.dispatch({
    type: `dove/${type}/fulfilled`,
    payload: { status: 0, data: { rows } },
    meta: { requestId: '', requestStatus: 'fulfilled' },
  });

const openSheet = (props: ComponentProps<typeof DoveTodayHowAreYou> = {}) =>
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={area}>
        <DoveTodayHowAreYou {...props} />
      </SafeAreaProvider>
    </Provider>,
  );

test('the day after a whole week of moods begins the next one, and is told once', async () => {
  const checkin = jest.spyOn(LoyaltyApi, 'checkin').mockResolvedValue({ result: 'failed' } as never);
  const complete = jest.spyOn(DoveApi, 'completeMission').mockResolvedValue({ status: 0 } as never);
  const mission = { missionAction: 'CHECK_MOOD', missionType: 'DAILY', streak: 7 };
  const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
  const week = Array.from({ length: 7 }, (_, day) => ({ data: 'Sad', date: daysAgo(7 - day) }));
  reply('thunkGetAllMission', [{ ...mission, missionId: 1, missionOrder: 1, status: 1 }]);
  reply('thunkGetUserMission', [
    {
      missionId: 1,
      streak: 7,
      isCompleted: 1,
      completedAt: daysAgo(1),
      customData: week,
      V2_DOVE_MISSION: mission,
    },
  ]);
  openSheet();
  const [happy] = screen.getAllByRole('button');
  for (let i = 0; i < 2; i++) await act(async () => void fireEvent.click(happy));
  expect(checkin).toHaveBeenCalledTimes(1);
  expect(complete.mock.calls).toMatchObject([[{ missionId: 1, customData: [{ data: 'Happy' }] }]]);
  const [daily] = selectDailyMissions(store.getState(), vietnamDay(new Date()));
  expect(daily.streakCompleted).toBe(1);
});

test.each([
  ['none came', [], 2],
  ['they came', [{ referenceId: 'Happy', time: new Date().toISOString() }], 1],
])(
  'a lost answer costs no points of the day: %s, as the profile tells',
  async (_, checkinStatuses, times) => {
    const checkin = jest
      .spyOn(LoyaltyApi, 'checkin')
      .mockReset()
      .mockResolvedValueOnce({ status: 'error', answered: false })
      .mockResolvedValue({ result: 'success' } as never);
    jest.spyOn(LoyaltyApi, 'getProfile').mockResolvedValue({ result: 'success', checkinStatuses } as never);
    jest.spyOn(DoveApi, 'completeMission').mockResolvedValue({ status: 0 } as never);
    reply('thunkGetUserMission', []);
    openSheet();
    await act(async () => void fireEvent.click(screen.getAllByRole('button')[0]));
    await act(async () => {});
    expect(checkin).toHaveBeenCalledTimes(times);
  },
);

const toldHappyToday = () => {
  const now = new Date().toISOString();
  reply('thunkGetUserMission', [
    {
      userMissionId: 5,
      missionId: 1,
      streak: 1,
      completedAt: now,
      customData: [{ data: 'Happy', date: now }],
      V2_DOVE_MISSION: { missionAction: 'CHECK_MOOD', missionType: 'DAILY', streak: 7 },
    },
  ]);
  return jest
    .spyOn(DoveApi, 'updateUserMission')
    .mockReset()
    .mockResolvedValue({ status: 0 } as never);
};

test('who is still in the mood of the morning earns the points of the contest, too', async () => {
  const update = toldHappyToday();
  store.dispatch(
    CommunityActions.setPendingCompleteMission({ actionCode: 'VELKOR_CHECKMOOD', missionId: 7 }),
  );
  openSheet({ showWeekStatuses: true, step: 'VELKOR_CHECKMOOD' });
  await act(async () => void fireEvent.click(screen.getAllByRole('button')[0]));
  expect(update.mock.calls).toMatchObject([[{ userMissionId: 5, missionCommunityId: 'COMMUNITY_7' }]]);
});

test("a journey's mission is done in the mood of the morning, too", async () => {
  const update = toldHappyToday();
  store.dispatch(DoveActions.setPendingCompleteMission('CULTURE_JOURNEY_8'));
  openSheet({ showWeekStatuses: true });
  await act(async () => void fireEvent.click(screen.getAllByRole('button')[0]));
  expect(update.mock.calls).toMatchObject([[{ userMissionId: 5, customData: [{ data: 'Happy' }] }]]);
});
