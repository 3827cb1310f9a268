import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { Package } from '@/services/api/PackageApi';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { sourceOfMission } from '@/store/community/contestMissionSource';
import { CommunityActions } from '@/store/community/CommunitySlice';
import { thunkGetMissions } from '@/store/community/operations';
import { store } from '@/store/store';
import { logIn } from '../../../../tests/logIn';
import { withStandin } from '../../../../tests/withStandin';
import CommunityAddFriendScreen from './CommunityAddFriendScreen';
import CommunityTabListPackage from './parts/CommunityTabListPackage';
import MissingMissions from './parts/MissingMissions';
import { turnsFor } from './parts/turnsFor';

const standin = withStandin();
afterEach(() => standin().clearOrders());

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => true, addListener: () => () => {} }),
}));

const NO_BARS = { top: 0, right: 0, bottom: 0, left: 0 };
const App = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext.Provider value={NO_BARS}>
    <Provider store={store}>
      <ThemeContextProvider>{children}</ThemeContextProvider>
    </Provider>
  </SafeAreaInsetsContext.Provider>
);

test.each([
  [{ missionOrder: 12 }, 'COMMUNITY_12'],
  [{}, null],
  [undefined, null],
])('calls for the mission %j carry %s', (mission, source) => expect(sourceOfMission(mission)).toBe(source));

test.each([
  [12500, 3],
  ['50000', 10],
  [4000, 0],
  [undefined, 0],
])('a top-up of %s earns %i turns', (amount, turns) => expect(turnsFor(amount)).toBe(turns));

test('the tabs of many groups keep their width, and the row scrolls', () => {
  const groups = Array.from({ length: 10 }, (_, id) => [{ id, code: '', price: 1, type_name: `${id}` }]);
  render(<CommunityTabListPackage packageLists={groups} />, { wrapper: App });
  expect(getComputedStyle(screen.getAllByRole('tab')[0]).width).toBe('120px');
});

test('a card follows its package, and the tab of the preselected one opens first', () => {
  const pack = (id: number, price: number, type_name: string) =>
    ({ id, code: `VK${id}`, price, type_name, communityReward: { point: price / 500, spin: 1 } }) as Package;
  const opened: number[] = [];
  const list = (price: number) => (
    <App>
      <CommunityTabListPackage
        horizontal
        packageLists={[[pack(55, 60000, 'Tháng')], [], [pack(60, price, 'Năm')]]}
        selectedIds={['60']}
        onPress={(offer) => opened.push(offer.price)}
      />
    </App>
  );
  const view = render(list(90000));
  screen.getByText('180 điểm');
  view.rerender(list(120000));
  fireEvent.click(screen.getByText('120K'));
  screen.getByText('240 điểm');
  expect(opened).toEqual([120000]);
});

test('a map that opens without missions gets them, also after a failure', async () => {
  logIn(standin());
  standin().order('/app/mission', { status: 500 });
  render(
    <App>
      <MissingMissions />
    </App>,
  );
  fireEvent.click(await screen.findByText('Thử lại'));
  await waitFor(() => expect(store.getState().community.missions).not.toHaveLength(0));
  expect(store.getState().community.config).toHaveProperty('MISSION_INTERACT');
});

const invite = async (
  person: { id: string; phone: string; fullname: string },
  pending: { actionCode: string; missionId: number },
) => {
  act(() => void store.dispatch(CommunityActions.setPendingCompleteMission(pending)));
  const route = { params: person };
  const view = render(
    <App>
      <CommunityAddFriendScreen {...({ route } as Parameters<typeof CommunityAddFriendScreen>[0])} />
    </App>,
  );
  const before = standin().requests.length;
  fireEvent.click(screen.getByText('Gửi lời mời'));
  fireEvent.click(screen.getByText('Gửi lời mời'));
  const sent = (path: string) =>
    standin()
      .requests.slice(before)
      .filter((one) => one.path.endsWith(path));
  await waitFor(() => expect(sent('/friend/add')).toHaveLength(1));
  view.unmount();
  return { invitation: sent('/friend/add')[0], completions: () => sent('/mission/complete') };
};

test('an invitation completes only a mission that asks for one, under its id', async () => {
  logIn(standin());
  await store.dispatch(thunkGetMissions());
  const han = { id: '100310', phone: '0795123190', fullname: 'Lý Gia Hân' };
  const other = await invite(han, { actionCode: 'VIDEO_CALL', missionId: 514 });
  expect(other.completions()).toHaveLength(0);
  // Somebody else: the same wish so soon would be an impatient second tap.
  const anh = { id: '100313', phone: '0795234201', fullname: 'Huỳnh Đức Anh' };
  const { invitation, completions } = await invite(anh, { actionCode: 'ADD_FRIENDS', missionId: 14 });
  expect(invitation.body).not.toHaveProperty('missionCommunityId');
  await waitFor(() => expect(store.getState().community.myMissionToday).toHaveLength(1));
  expect(completions()[0].body).toMatchObject({ actionCode: 'ADD_FRIENDS', missionId: 14 });
  expect(store.getState().community.myMissionToday![0]).toMatchObject({ missionId: 514, point: 25 });
  // The call that was begun before still waits.
  expect(store.getState().community.begunMissions).toMatchObject([{ actionCode: 'VIDEO_CALL' }]);
});
