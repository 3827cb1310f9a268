import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import { i18nConfig } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { AccountApi } from '@/services/api/AccountApi';
import { DoveApi } from '@/services/api/DoveApi';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { NotificationApi } from '@/services/api/NotificationApi';
import * as openOrders from '@/shared/orders/openOrders';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import * as reports from '@/store/payment/reports';
import { rootReducer } from '@/store/rootReducer';
import type { RootState } from '@/store/RootState';
import { store } from '@/store/store';
import { RefreshMarks } from './refreshMarks';
import { useFirstLoads } from './useFirstLoads';
import { useForcedPresentation } from './useForcedPresentation';
import { useGameRefresh } from './useGameRefresh';
import { useLanguage } from './useLanguage';
import { useLoginRouting } from './useLoginRouting';
import { usePakoClock } from './usePakoClock';

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
const dispatch = (action: object) => act(() => void store.dispatch(action as never));
const login = (userInfo: object) => dispatch(AccountActions.enter(userInfo));

/** What a test doesn't ask about answers with nothing. */
function silence(...apis: object[]) {
  for (const api of apis)
    for (const name of Object.keys(api))
      jest.spyOn(api as never, name as never).mockResolvedValue({} as never);
}

let resetTo: jest.SpyInstance;
beforeEach(() => {
  resetTo = jest.spyOn(NavigatorUtil, 'resetTo').mockImplementation(() => {});
  jest.spyOn(rootNavigation, 'getCurrentRoute').mockReturnValue({ key: 'a', name: 'DoveTopUpScreen' });
  jest.spyOn(NotificationApi, 'clearNotificationToken').mockResolvedValue({} as never);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  dispatch(AccountActions.logout());
});

test('only a login leads home: a renewed secret leaves the user where they are', () => {
  renderHook(useLoginRouting, { wrapper });
  login({ userId: 1, apiSecret: 'a' });
  expect(resetTo.mock.calls).toEqual([['DoveHomeNavigateScreen']]);
  login({ apiSecret: 'renewed' });
  login({ nickname: 'Mây' });
  expect(resetTo).toHaveBeenCalledTimes(1);
  dispatch(AccountActions.logout());
  login({ userId: 2, apiSecret: 'b' });
  expect(resetTo).toHaveBeenCalledTimes(2);
});

test('a login leads home from every login screen: of the same person, and before anybody listened', () => {
  const at = jest.mocked(rootNavigation.getCurrentRoute);
  at.mockReturnValue({ key: 'a', name: 'DovePasswordLoginScreen' });
  login({ userId: 1, apiSecret: 'quick' });
  renderHook(useLoginRouting, { wrapper });
  expect(resetTo.mock.calls).toEqual([['DoveHomeNavigateScreen']]);
  login({ userId: 1, apiSecret: 'again' });
  expect(resetTo).toHaveBeenCalledTimes(2);
});

test('a language that somebody chose stays while it draws everything anew', () => {
  const { unmount } = renderHook(useLanguage, { wrapper });
  dispatch(AppActions.updateLanguage('en'));
  unmount();
  renderHook(useLanguage, { wrapper });
  expect(store.getState().app.language).toBe('en');
  dispatch(AppActions.updateLanguage('vi'));
});

test('a review draws nothing anew, neither its beginning nor its end: both are heard from the next start on', () => {
  i18nConfig.changeLanguage('vi');
  renderHook(useLanguage, { wrapper });
  const languages = (inReview: string) => {
    dispatch(AppActions.updateConfig({ inReview }));
    return [store.getState().app.language, i18nConfig.language];
  };
  expect(languages('true')).toEqual(['en', 'vi']);
  expect(languages('false')).toEqual(['vi', 'vi']);
});

test('the server takes everybody to the presentation it wants, but not while the app is under review', () => {
  renderHook(() => useForcedPresentation(true), { wrapper });
  const force = (config: object) => dispatch(AppActions.updateConfig(config));
  const gamified = () => store.getState().app.isDoveVersion;
  dispatch(AppActions.switchDoveVersion(false));
  force({ inReview: 'true', forceDoveVersion: 'true' });
  expect([gamified(), resetTo.mock.calls.length]).toEqual([false, 0]);
  login({ userId: 1, apiSecret: 'a' });
  force({ inReview: 'false' });
  expect([gamified(), resetTo.mock.calls]).toEqual([true, [['DoveHomeLoginScreen']]]);
  expect(store.getState().account.userInfo.apiSecret).toBeUndefined();
  force({ forceDoveVersion: 'false' });
});

describe('the mascot', () => {
  const at = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();

  /** What the mascot is after each of the given spans, in seconds. */
  function watch(pako: object, spans: number[]) {
    const initial = store.getState();
    const preloadedState = { ...initial, dove: { ...initial.dove, pako: { userId: 1, ...pako } } };
    const own = configureStore({ reducer: rootReducer, preloadedState: preloadedState as never });
    const around = ({ children }: { children: ReactNode }) => <Provider store={own}>{children}</Provider>;
    const { unmount } = renderHook(usePakoClock, { wrapper: around });
    const seen = spans.map((span) => {
      act(() => jest.advanceTimersByTime(span * 1000));
      const { FEED_STATUS, SLEEP_STATUS } = (own.getState() as RootState).dove.pako ?? {};
      return `${FEED_STATUS} ${SLEEP_STATUS}`;
    });
    unmount();
    return seen;
  }
  beforeEach(() => jest.useFakeTimers({ now: new Date('2026-06-15T12:00:00') }));

  it('gets hungry and sleepy when its time has come', () => {
    const pako = {
      FEED_STATUS: 'FULL',
      SLEEP_STATUS: 'AWAKE',
      requireFeedAt: at(5),
      requireSleepAt: at(10),
    };
    expect(watch(pako, [4, 3, 5])).toEqual(['FULL AWAKE', 'HUNGRY AWAKE', 'HUNGRY SLEEPY']);
  });

  it('sleeps until it has slept enough, and never wakes without a time to wake', () => {
    expect(watch({ FEED_STATUS: 'FULL', SLEEP_STATUS: 'SLEEPING', wakeAt: at(5) }, [3, 3])).toEqual([
      'FULL SLEEPING',
      'FULL AWAKE',
    ]);
    expect(watch({ FEED_STATUS: 'FULL', SLEEP_STATUS: 'SLEEPING' }, [3600])).toEqual(['FULL SLEEPING']);
  });
});

test('missions that a lost connection kept away are there once it is back', async () => {
  const lost = { status: 'error', errors: null, answered: false };
  const none = { status: 0, data: { rows: [] } };
  const others = ['getSeason', 'getAllBadges', 'getAllItem', 'getDoveConfig'] as const;
  for (const name of others) jest.spyOn(DoveApi, name).mockResolvedValue(none as never);
  const missions = jest
    .spyOn(DoveApi, 'getAllMissions')
    .mockResolvedValueOnce(lost)
    .mockResolvedValue({ status: 0, data: { rows: [{ missionId: 1, status: 1 }] } } as never);
  renderHook(useGameRefresh, { wrapper });
  await waitFor(() => expect(missions).toHaveBeenCalledTimes(1));
  await act(async () => void window.dispatchEvent(new Event('online')));
  await waitFor(() => expect(store.getState().dove.missions).toHaveLength(1));
});

test('who logs in right after somebody else has left gets their own progress', async () => {
  jest.useFakeTimers();
  const none = { status: 0, data: { rows: [] } } as never;
  const others = ['getSeason', 'getAllBadges', 'getAllItem', 'getDoveConfig', 'getAllMissions'] as const;
  for (const name of others) jest.spyOn(DoveApi, name).mockResolvedValue(none);
  const progress = jest.spyOn(DoveApi, 'getUserMission').mockResolvedValue(none);
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  login({ userId: 1, apiSecret: 'a' });
  renderHook(useGameRefresh, { wrapper });
  await pass(3);
  dispatch(AccountActions.logout());
  await pass(10);
  expect(progress).toHaveBeenCalledTimes(1);
  login({ userId: 2, apiSecret: 'b' });
  await pass(1);
  expect(progress).toHaveBeenCalledTimes(2);
});

test('money and packages are asked for again when the app comes back after a while', async () => {
  const ask = jest.spyOn(AccountApi, 'getProfile').mockResolvedValue({ errors: null, data: [] });
  const packages = jest.spyOn(AccountApi, 'getRegisteredPackages').mockResolvedValue({ errors: null });
  silence(NotificationApi, LoyaltyApi);
  let change: (state: AppStateStatus) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, heard) => {
    change = heard as typeof change;
    return { remove() {} } as never;
  });
  const clock = jest.spyOn(Date, 'now');
  const leave = async (minutes: number) => {
    act(() => change('background'));
    clock.mockReturnValue(Date.now() + minutes * 60_000);
    act(() => change('active'));
    await act(() => new Promise((done) => setTimeout(done, 50)));
  };
  renderHook(useFirstLoads, { wrapper });
  login({ userId: 1, apiSecret: 'a', phone: [{ phone: '0912345678' }] });
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  await leave(1);
  expect(ask).toHaveBeenCalledTimes(1);
  await leave(4);
  expect([ask.mock.calls.length, packages.mock.calls.length]).toEqual([2, 2]);
});

test('what was cut off is resumed for everybody who comes, visitors too, but not when a login is renewed', async () => {
  const resumed = [
    jest.spyOn(reports, 'sendReports').mockResolvedValue(),
    jest.spyOn(openOrders, 'resumeOrders').mockResolvedValue(),
  ];
  const times = () => resumed.map(({ mock }) => mock.calls.length);
  silence(NotificationApi, LoyaltyApi, AccountApi);
  const loads = jest.mocked(NotificationApi.getNotificationList);
  renderHook(useFirstLoads, { wrapper });
  await waitFor(() => expect(times()).toEqual([1, 1]));
  login({ userId: 1, apiSecret: 'a' });
  await waitFor(() => expect(times()).toEqual([2, 2]));
  dispatch(AccountActions.renew({ apiSecret: 'b', refreshKey: 'c' }));
  await waitFor(() => expect(loads).toHaveBeenCalledTimes(2));
  expect(times()).toEqual([2, 2]);
});

test('data is due again after five minutes, or when the user comes back to a login state', () => {
  jest.useFakeTimers();
  const marks = new RefreshMarks();
  marks.set(true);
  jest.advanceTimersByTime(299_999);
  expect([marks.isDue(true), marks.isDue(false)]).toEqual([false, true]);
  jest.advanceTimersByTime(1);
  expect(marks.isDue(true)).toBe(true);
  marks.set(true);
  marks.entered(false);
  expect(marks.isDue(true)).toBe(true);
});
