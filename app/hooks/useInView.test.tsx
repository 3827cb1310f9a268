import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import type { ContextType, ReactNode } from 'react';
import { AppState } from 'react-native';
import { useInView } from './useInView';
import { useReturn } from './useReturn';

afterEach(() => jest.restoreAllMocks());

test('a screen rests below another one and in the background, and hears of every return but not of its start', () => {
  const listeners = new Set<() => void>();
  let focused = true;
  const navigation = {
    isFocused: () => focused,
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const watchers: ((state: 'active' | 'background') => void)[] = [];
  const turn = (state: 'active' | 'background') => act(() => watchers.forEach((tell) => tell(state)));
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    watchers.push(listener as (typeof watchers)[0]);
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  const back = jest.fn();
  const { result } = renderHook(
    () => {
      useReturn(back);
      return useInView();
    },
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <NavigationContext value={navigation}>{children}</NavigationContext>
      ),
    },
  );
  const cover = (covered: boolean) => {
    focused = !covered;
    act(() => listeners.forEach((tell) => tell()));
  };
  const seen = () => [result.current, back.mock.calls.length];

  expect(seen()).toEqual([true, 0]);
  cover(true);
  expect(seen()).toEqual([false, 0]);
  cover(false);
  expect(seen()).toEqual([true, 1]);
  turn('background');
  expect(seen()).toEqual([false, 1]);
  turn('active');
  expect(seen()).toEqual([true, 2]);
});
