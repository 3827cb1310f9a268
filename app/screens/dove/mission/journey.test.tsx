import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent, render, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { AccountActions } from '@/store/account/AccountSlice';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { analytics } from '@/platform/analytics';
import { store } from '@/store/store';
import { useNewRewards } from './map/useProgress';
import DoveCompleteMissionScreen from './reward/DoveCompleteMissionScreen';
import { readLevelUp } from './reward/DoveLevelUpScreen';
import DoveNextMissionScreen from './stories/DoveNextMissionScreen';

jest.mock('@/hooks/useLaterMove', () => ({ useLaterMove: () => () => {} }));

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useIsFocused: jest.fn(() => true),
}));

const area = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <SafeAreaProvider initialMetrics={area}>{children}</SafeAreaProvider>
  </Provider>
);
const reply = (type: string, rows: object[]) =>
  act(
    () =>
      void store.dispatch({
        type: `dove/${type}/fulfilled`,
        payload: { status: 0, data: { rows } },
        meta: { requestId: '', requestStatus: 'fulfilled' },
      }),
  );
const missions = (list: object[]) =>
  reply(
    'thunkGetAllMission',
    list.map((one, i) => ({ missionId: i + 1, missionOrder: i + 1, status: 1, name: '', streak: 1, ...one })),
  );
const done = (...ids: number[]) =>
  reply(
    'thunkGetUserMission',
    ids.map((missionId) => ({ missionId, isCompleted: 1, streak: 4, completedAt: '2026-01-02 08:00:00' })),
  );
/** Five missions, whose ids begin after `from`. */
const journey = (name: string, from = 0) =>
  missions(
    Array.from({ length: 5 }, (_, i) => ({
      missionId: from + i + 1,
      missionType: 'JOURNEY',
      missionAction: `${name}_${i + 1}`,
    })),
  );

let navigate: jest.SpyInstance;
let record: jest.SpyInstance;
beforeEach(() => {
  navigate = jest.spyOn(NavigatorUtil, 'navigate').mockImplementation(() => {});
  record = jest.spyOn(analytics, 'record').mockImplementation(() => {});
});
afterEach(() => {
  jest.restoreAllMocks();
  act(() => void store.dispatch(AccountActions.logout()));
  act(() => void store.dispatch({ type: 'slice/DoveSlice/resetDoveState' }));
});

const rewards = () =>
  navigate.mock.calls.map(([, params]) => (params as { missionAction: string }).missionAction);
const open = () => renderHook(() => useNewRewards((before, now) => now > before), { wrapper });

test('what was done before the first full view is no news, what is counted later is', () => {
  open();
  journey('STEP');
  done(1, 2);
  expect(rewards()).toEqual([]);
  done(1, 2, 3);
  expect(rewards()).toEqual(['STEP_3']);
  // Another season's list says nothing about this one.
  journey('OTHER', 10);
  done(1, 2, 3, 11, 12);
  expect(rewards()).toEqual(['STEP_3']);
});

test('a mission counted while the user was elsewhere pays on return, once', () => {
  const { rerender } = open();
  journey('STEP');
  done(1);
  jest.mocked(useIsFocused).mockReturnValue(false);
  rerender();
  done(1, 2, 3);
  expect(rewards()).toEqual([]);
  jest.mocked(useIsFocused).mockReturnValue(true);
  rerender();
  expect(rewards()).toEqual(['STEP_3']);
  // The step itself has shown the next one.
  act(() => void store.dispatch({ type: 'slice/DoveSlice/noteReward', payload: 'STEP_4' }));
  done(1, 2, 3, 4);
  expect(rewards()).toEqual(['STEP_3']);
});

test('each report of a reward leaves once, however often the lists come anew', () => {
  missions([{ missionType: 'DAILY', missionAction: 'CHECK_MOOD', coin: 20 }]);
  done(1);
  const route = {
    key: 'a',
    name: 'DoveCompleteMissionScreen',
    params: { missionAction: 'CHECK_MOOD' },
  } as const;
  const { getByLabelText } = render(<DoveCompleteMissionScreen route={route} navigation={null as never} />, {
    wrapper,
  });
  done(1);
  getByLabelText('+20 xu');
  expect(record.mock.calls.map(([name]) => name as string)).toEqual([
    'Virtual_Currency_Earned',
    'Streak_Completed',
    'Daily_Action_Completed',
  ]);
});

test('a guest, whose progress nobody knows, goes on to the journey', () => {
  const onward = jest.spyOn(NavigatorUtil, 'openSeasonJourney').mockImplementation(() => {});
  journey('STEP');
  const { getByText } = render(<DoveNextMissionScreen />, { wrapper });
  fireEvent.click(getByText('Thực hiện ngay'));
  expect(onward).toHaveBeenCalled();
});

test.each([
  [
    { levelCode: 'LEVEL_5', rewardItemCode: ['COIN_200', 'COIN_300', 'COSTUME_A'], rewardGiftBoxIds: [1] },
    { level: '5', hasCoins: true, coins: 500, costumes: 1, boxes: 1 },
  ],
  [{ rewardItemCode: ['COIN_many'] }, { level: '', hasCoins: true, coins: 0, costumes: 0, boxes: 0 }],
  [undefined, { level: '', hasCoins: false, coins: 0, costumes: 0, boxes: 0 }],
])('a level-up of %j', (levelUp, figures) => {
  expect(readLevelUp(levelUp)).toEqual(figures);
});
