import { GlobalSettings } from '@/constants/GlobalSettings';
import { analytics } from '@/platform/analytics';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { navigate } from './moves';

const nextFrame = () => new Promise((done) => requestAnimationFrame(done));
const dialogs = { showDoveLoginRequireDialog: jest.fn(), showDoveVelkorRequireDialog: jest.fn() };

beforeAll(() => void Object.assign(appBridge, { dialogs }));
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
  const navigation = { dispatch: jest.fn(), canGoBack: () => true, goBack: jest.fn() };
  navigate(route, undefined, navigation);
  // The guard asks when the move happens, not when it was wanted.
  if (who !== 'nobody') store.dispatch(AccountActions.enter({ userId: 1, apiSecret: 'a' }));
  GlobalSettings.gafType = who === 'nobody' ? 'VELKOR' : who;
  expect(navigation.dispatch).not.toHaveBeenCalled();
  await nextFrame();

  const seen = {
    opens: navigation.dispatch.mock.calls.length,
    'asks for a login': dialogs.showDoveLoginRequireDialog.mock.calls.length,
    'asks for a number': dialogs.showDoveVelkorRequireDialog.mock.calls.length,
  };
  expect(Object.entries(seen).filter(([, times]) => times)).toEqual([[expected, 1]]);
  expect(recorded).toHaveBeenCalledWith('Screen_View', expect.objectContaining({ screen_name: route }));
});

test('a tab opens in the home, for a guest who has none yet', async () => {
  const navigation = { dispatch: jest.fn(), canGoBack: () => true, goBack: jest.fn() };
  const params = { scrollToBottom: true };
  navigate('DoveStoreScreen', params, navigation);
  await nextFrame();
  const [{ payload }] = navigation.dispatch.mock.calls[0];
  expect(payload).toMatchObject({
    name: 'DoveHomeNavigateScreen',
    params: { screen: 'DoveStoreScreen', params },
  });
});
