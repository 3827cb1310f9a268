import { GlobalSettings } from '@/constants/GlobalSettings';
import { analytics } from '@/platform/analytics';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { navigate } from './moves';
import { rootNavigation } from './rootNavigation';

const nextFrame = () => new Promise((done) => requestAnimationFrame(done));
const dialogs = { showDoveLoginRequireDialog: jest.fn(), showDoveVelkorRequireDialog: jest.fn() };

let move: jest.SpyInstance;
beforeEach(() => {
  Object.assign(appBridge, { dialogs });
  jest.spyOn(rootNavigation, 'isReady').mockReturnValue(true);
  jest.spyOn(rootNavigation, 'getRootState').mockReturnValue({ routes: [] } as never);
  move = jest.spyOn(rootNavigation, 'dispatch').mockImplementation(() => {});
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
  store.dispatch(AccountActions.logout());
});

test.each([
  ['nobody', 'DoveJourneyMissionScreen', 'opens'],
  ['nobody', 'DoveChatHomeScreen', 'asks for a login'],
  ['nobody', 'DoveTopUpScreen', 'asks for a login'],
  ['nobody', 'DoveS2SScreen', 'asks for a login'],
  ['GOOGLE', 'DoveChatHomeScreen', 'opens'],
  ['GOOGLE', 'DoveTopUpScreen', 'asks for a number'],
  ['GOOGLE', 'DoveS2SScreen', 'asks for a number'],
  ['VELKOR', 'DoveTopUpScreen', 'opens'],
] as const)('%s goes to %s: %s', async (who, route, expected) => {
  const recorded = jest.spyOn(analytics, 'record');
  navigate(route);
  // The guard asks when the move happens, not when it was wanted.
  if (who !== 'nobody') store.dispatch(AccountActions.enter({ userId: 1, apiSecret: 'a' }));
  GlobalSettings.gafType = who === 'nobody' ? 'VELKOR' : who;
  expect(move).not.toHaveBeenCalled();
  await nextFrame();

  const seen = {
    opens: move.mock.calls.length,
    'asks for a login': dialogs.showDoveLoginRequireDialog.mock.calls.length,
    'asks for a number': dialogs.showDoveVelkorRequireDialog.mock.calls.length,
  };
  expect(Object.entries(seen).filter(([, times]) => times)).toEqual([[expected, 1]]);
  expect(recorded).toHaveBeenCalledWith('Screen_View', expect.objectContaining({ screen_name: route }));
});

test('a tab opens in the home, for a guest who has none yet', async () => {
  const params = { scrollToBottom: true };
  navigate('DoveStoreScreen', params);
  await nextFrame();
  expect(move.mock.calls[0][0].payload.routes).toEqual([
    { name: 'DoveHomeNavigateScreen', params: { screen: 'DoveStoreScreen', params } },
  ]);
});
