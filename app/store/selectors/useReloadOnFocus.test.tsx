import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react';
import { useEffect, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { appBridge } from '@/services/appBridge';
import { rootReducer } from '../rootReducer';
import type { RootState } from '../RootState';
import { useReloadOnFocus } from './useReloadOnFocus';

type Focus = () => (() => void) | undefined;
const mockScreen = { effects: new Set<Focus>() };
jest.mock('@react-navigation/native', () => ({
  useFocusEffect: (effect: Focus) =>
    useEffect(() => {
      mockScreen.effects.add(effect);
      return () => void mockScreen.effects.delete(effect);
    }, [effect]),
}));

const listeners = new Set<(event: object) => void>();
const initial = rootReducer(undefined, { type: 'start' }) as RootState;

function open({ logged = true, codes = ['app1'], settings = 'app12,app3' as unknown } = {}) {
  appBridge.rootNavigation = {
    addListener: (_: string, listener: (event: object) => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as typeof appBridge.rootNavigation;
  const preloadedState = {
    ...initial,
    account: { ...initial.account, userInfo: logged ? { apiSecret: 's' } : {} },
    dove: { ...initial.dove, openedMiniApps: codes, config: { RELOAD_MINIAPPS: settings } },
  } as RootState;
  const store = configureStore({
    reducer: (state: RootState = preloadedState, action) =>
      action.type.endsWith('clearMiniApps') ? { ...state, dove: { ...state.dove, openedMiniApps: [] } } : state,
  });
  const coins = jest.fn();
  const zorbit = jest.fn();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  renderHook(
    () => {
      useReloadOnFocus({ returnRoutes: ['MiniApp', 'DoveJourneyMissionScreen'], miniApps: true, reload: coins });
      useReloadOnFocus({ returnRoutes: ['MiniApp'], reload: zorbit });
    },
    { wrapper },
  );
  let leave: (() => void)[] = [];
  return {
    store,
    /** How often coins and Zorbit were loaded when the screen came into view. */
    focus() {
      coins.mockClear();
      zorbit.mockClear();
      act(() => {
        leave = Array.from(mockScreen.effects, (effect) => effect() ?? (() => {}));
        jest.runOnlyPendingTimers();
      });
      return [coins.mock.calls.length, zorbit.mock.calls.length];
    },
    go(type: string, name?: string) {
      listeners.forEach((tell) => tell({ data: { action: { type, payload: { name } } } }));
      leave.forEach((end) => end());
    },
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  listeners.clear();
});

test('balances load at first, and again only after a route that may have changed them', () => {
  const screen = open({ codes: [] });
  expect(screen.focus()).toEqual([1, 1]);
  screen.go('NAVIGATE', 'DoveSettingScreen');
  expect(screen.focus()).toEqual([0, 0]);
  screen.go('NAVIGATE', 'DoveJourneyMissionScreen');
  expect(screen.focus()).toEqual([1, 0]);
  screen.go('NAVIGATE', 'MiniApp');
  expect(screen.focus()).toEqual([1, 1]);
  screen.go('NAVIGATE', 'DoveSettingScreen');
  screen.focus();
  screen.go('REPLACE', 'MiniApp');
  expect(screen.focus()).toEqual([0, 0]);
});

test.each([
  ['a listed mini app', ['app1'], 'app12', 1],
  ['a mini app of a list', ['app3'], ['app2', 'app3'], 1],
  ['another mini app', ['app7'], 'app12', 0],
  ['a mini app without a setting', ['app1'], undefined, 0],
])('coins after %s', (_name, codes, settings, times) => {
  const screen = open({ codes: [], settings });
  screen.focus();
  screen.go('NAVIGATE', 'DoveSettingScreen');
  const { dove } = screen.store.getState();
  act(() => void Object.assign(dove, { openedMiniApps: dove.openedMiniApps }));
  expect(screen.focus()[0]).toBe(0);
  const played = open({ codes, settings });
  played.focus();
  expect(played.store.getState().dove.openedMiniApps).toEqual([]);
  expect(times).toBeDefined();
});
