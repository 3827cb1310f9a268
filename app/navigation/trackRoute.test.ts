import { GlobalSettings } from '@/constants/GlobalSettings';
import { rootNavigation } from './rootNavigation';
import { onRootAction, onRootStateChange, onStart } from './trackRoute';

const home = (tab: string) => ({
  name: 'DoveHomeNavigateScreen',
  state: { index: 1, routes: [{ name: 'DoveHomeScreen' }, { name: tab }] },
});

const stack = (...routes: object[]) => ({ index: routes.length - 1, routes });

describe('the route in view while an action runs', () => {
  const login = { name: 'DoveHomeLoginScreen' };
  const faq = { name: 'DoveFAQ' };
  const navigate = (type: string, name: string, params?: object) => ({ type, payload: { name, params } });
  const reset = (...routes: object[]) => ({ type: 'RESET', payload: stack(...routes) });

  test.each([
    ['a target', stack(login), navigate('NAVIGATE', 'DoveFAQ'), 'DoveFAQ'],
    [
      'a tab of the target',
      stack(login),
      navigate('REPLACE', 'X', { screen: 'DovePassportScreen' }),
      'DovePassportScreen',
    ],
    [
      'the home while it is open, which stays at its tab',
      stack(home('DoveStoreScreen'), faq),
      navigate('NAVIGATE_DEPRECATED', 'DoveHomeNavigateScreen'),
      'DoveStoreScreen',
    ],
    [
      'the home from elsewhere',
      stack(login),
      navigate('NAVIGATE_DEPRECATED', 'DoveHomeNavigateScreen'),
      'DoveHomeScreen',
    ],
    ['back to a tab', stack(home('DoveStoreScreen'), faq), { type: 'GO_BACK' }, 'DoveStoreScreen'],
    ['back to a screen', stack(login, faq), { type: 'POP' }, 'DoveHomeLoginScreen'],
    ['back from the only route', stack(login), { type: 'GO_BACK' }, 'before'],
    [
      'another tab of the open home',
      stack({ ...home('DoveStoreScreen'), key: 'home' }),
      reset({ ...home('DoveStoreScreen'), key: 'home', params: { screen: 'DovePassportScreen' } }),
      'DovePassportScreen',
    ],
    ['a reset to the home shell', stack(login), reset({ name: 'DoveHomeNavigateScreen' }), 'DoveHomeScreen'],
    ['a reset without routes', stack(login), { type: 'RESET', payload: {} }, 'before'],
    [
      'back to a home shell without tabs yet',
      stack({ name: 'DoveHomeNavigateScreen' }, faq),
      { type: 'POP' },
      'DoveHomeScreen',
    ],
    ['any other action', stack(login), { type: 'PUSH', payload: { name: 'DoveFAQ' } }, 'before'],
  ])('%s', (_, before, action, expected) => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    jest.spyOn(rootNavigation, 'getRootState').mockReturnValue(before as never);
    GlobalSettings.activeScreen = 'before';
    onRootAction(action as never);
    expect(GlobalSettings.activeScreen).toBe(expected);
  });
});

test.each([
  ['a screen', stack({ name: 'MemberCommunityScreen' }), 'MemberCommunityScreen'],
  ['the home', { routes: [{ name: 'DoveHomeNavigateScreen' }] }, 'DoveHomeScreen'],
  ['where another language drew everything anew', stack(home('DoveStoreScreen')), 'DoveStoreScreen'],
])('the first screen knows that it is in view: %s', (_, state, expected) => {
  onStart(state as never);
  expect(GlobalSettings.activeScreen).toBe(expected);
});

test('a tab that the home lacks leaves the one in view', () => {
  jest.spyOn(rootNavigation, 'getCurrentRoute').mockReturnValue({ key: 'a', name: 'DovePassportScreen' });
  onRootStateChange();
  GlobalSettings.activeScreen = 'DoveClanScreen';
  onRootStateChange();
  expect(GlobalSettings.activeScreen).toBe('DovePassportScreen');
});

test('callbacks among the params are not tracked and stay with the route', () => {
  const params = { id: 7, onDone: () => {} };
  jest.spyOn(rootNavigation, 'getCurrentRoute').mockReturnValue({ key: 'a', name: 'DoveFAQ', params });
  const dispatch = jest.fn();
  const { appBridge } = jest.requireActual('@/services/appBridge') as typeof import('@/services/appBridge');
  appBridge.store = { dispatch } as never;
  onRootStateChange();
  onRootStateChange();
  expect(dispatch).toHaveBeenCalledTimes(1);
  expect(dispatch.mock.calls[0][0].payload).toEqual({ name: 'DoveFAQ', params: { id: 7 } });
  expect(params.onDone).toBeDefined();
});
