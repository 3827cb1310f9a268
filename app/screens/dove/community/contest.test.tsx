import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import type { CommunityUserMission } from '@/store/community/records';
import { store } from '@/store/store';
import { useAnnouncedMissions } from './parts/useAnnouncedMissions';
import { useFittingHome } from './parts/useFittingHome';

const Stack = createNativeStackNavigator();
// The stack measures itself.
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

const Blank = () => null;
const Member = () => (useFittingHome('MemberCommunityScreen'), null);
const Visitor = () => (useFittingHome('NoMemberCommunityScreen'), null);
const Map = () => (useAnnouncedMissions(), null);

const names = () => rootNavigation.getRootState()!.routes.map(({ name }) => name);
const reply = (type: string, data: unknown) =>
  act(async () => {
    store.dispatch({
      type: `community/${type}/fulfilled`,
      payload: { status: 0, data },
      meta: { arg: null },
    });
  });
const join = (schoolId: number | null) =>
  reply('thunkMyCommunity', schoolId && { VELKOR_COMMUNITY_SCHOOL: { schoolId, name: 'THPT' } });
const today = (...ids: number[]) =>
  reply(
    'thunkMyMissionsToday',
    ids.map((missionId) => ({ missionId, point: 5, isCompleted: 1 }) as CommunityUserMission),
  );
const go = (move: () => void) => act(async () => move());

beforeEach(async () => {
  jest.restoreAllMocks();
  store.dispatch({ type: 'slice/AccountSlice/logout' });
  render(
    <Provider store={store}>
      <NavigationContainer ref={rootNavigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Start" component={Blank} />
          <Stack.Screen name="MemberCommunityScreen" component={Member} />
          <Stack.Screen name="NoMemberCommunityScreen" component={Visitor} />
          <Stack.Screen name="CommunityMyMissionScreen" component={Map} />
          <Stack.Screen name="Over" component={Blank} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => {});
});

const open = (name: string) => go(() => rootNavigation.navigate(name as never));

test('a contest home gives way to the other one, and never what lies over it', async () => {
  await open('MemberCommunityScreen');
  expect(names()).toEqual(['Start', 'NoMemberCommunityScreen']);
  await open('Over');
  await join(7);
  expect(names()).toEqual(['Start', 'NoMemberCommunityScreen', 'Over']);
  await go(() => rootNavigation.goBack());
  expect(names()).toEqual(['Start', 'MemberCommunityScreen']);
  await open('Over');
  await join(null);
  expect(names()).toEqual(['Start', 'MemberCommunityScreen', 'Over']);
});

test('the map announces what was done elsewhere, once, and nothing of an earlier login', async () => {
  const shown = jest.spyOn(NavigatorUtil, 'navigate').mockImplementation(() => {});
  await open('CommunityMyMissionScreen');
  await today(1, 2);
  expect(shown).not.toHaveBeenCalled();
  await open('Over');
  await today(1, 2, 3, 4);
  expect(shown).not.toHaveBeenCalled();
  await go(() => rootNavigation.goBack());
  await today(1, 2, 3, 4);
  expect(shown.mock.calls).toEqual([
    ['CommunityDoneMissionScreen', { result: true, totalScore: 5, turn: undefined, mission: undefined }],
  ]);
});
