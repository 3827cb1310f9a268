import { NavigationContext } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { rootReducer } from '../store/rootReducer';
import type { RootState } from '../store/RootState';
import { useReloadOnFocus } from './useReloadOnFocus';

let isOnTop = false;
const listeners = new Set<() => void>();
const navigation = {
  isFocused: () => isOnTop,
  addListener(_: string, tell: () => void) {
    listeners.add(tell);
    return () => listeners.delete(tell);
  },
};
function cover(isCovered: boolean) {
  isOnTop = !isCovered;
  listeners.forEach((tell) => tell());
}

const initial = rootReducer(undefined, { type: 'start' }) as RootState;

/** A screen that shows two balances which mini apps change, and one which they don't. */
function open({ logged = true, settings = 'app12' as unknown } = {}) {
  const preloadedState = {
    ...initial,
    account: { ...initial.account, userInfo: logged ? { apiSecret: 's' } : {} },
    dove: { ...initial.dove, openedMiniApps: [], config: { RELOAD_MINIAPPS: settings } },
  } as RootState;
  const store = configureStore({
    reducer: (state: RootState = preloadedState, action: { type: string; code?: string }) => {
      if (action.type !== 'play' && !action.type.endsWith('clearMiniApps')) return state;
      return { ...state, dove: { ...state.dove, openedMiniApps: action.code ? [action.code] : [] } };
    },
  });
  const coins = jest.fn();
  const coinRule = { returnRoutes: ['MiniApp', 'DoveJourneyMissionScreen'], miniApps: true, reload: coins };
  const zorbit = jest.fn();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={navigation as never}>
      <Provider store={store}>{children}</Provider>
    </NavigationContext>
  );
  renderHook(
    () => {
      useReloadOnFocus(coinRule);
      useReloadOnFocus(coinRule);
      useReloadOnFocus({ returnRoutes: ['MiniApp'], reload: zorbit });
    },
    { wrapper },
  );
  return {
    store,
    play: (code: string) => act(() => void store.dispatch({ type: 'play', code })),
    /** How often coins and Zorbit were loaded when the screen came into view. */
    focus() {
      coins.mockClear();
      zorbit.mockClear();
      act(() => {
        cover(false);
        jest.runOnlyPendingTimers();
      });
      return [coins.mock.calls.length, zorbit.mock.calls.length];
    },
    go(name: string) {
      GlobalSettings.activeScreen = name;
      cover(true);
    },
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  isOnTop = false;
});

test('balances load at first, and again only after a route that may have changed them', () => {
  const screen = open();
  expect(screen.focus()).toEqual([2, 1]);
  screen.go('DoveSettingScreen');
  expect(screen.focus()).toEqual([0, 0]);
  screen.go('DoveJourneyMissionScreen');
  expect(screen.focus()).toEqual([2, 0]);
  screen.go('MiniApp');
  expect(screen.focus()).toEqual([2, 1]);
});

test.each([
  ['a listed mini app', 'app1', 'app12', 1],
  ['a mini app of a list', 'app3', ['app2', 'app3'], 1],
  ['another mini app', 'app7', 'app12', 0],
  ['a mini app without a setting', 'app1', null, 0],
])('every use of one focus sees %s, then it is forgotten', (_name, code, settings, times) => {
  const screen = open({ settings });
  screen.focus();
  screen.go('DoveSettingScreen');
  screen.play(code);
  expect(screen.focus()).toEqual([times * 2, 0]);
  screen.go('DoveSettingScreen');
  expect(screen.focus()).toEqual([0, 0]);
});

test('nothing loads for a visitor, and the opened mini apps are forgotten all the same', () => {
  const screen = open({ logged: false });
  screen.play('app1');
  expect(screen.focus()).toEqual([0, 0]);
  expect(screen.store.getState().dove.openedMiniApps).toEqual([]);
});
