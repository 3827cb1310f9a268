import { NavigationContext } from '@react-navigation/native';
import { act, render, renderHook } from '@testing-library/react';
import { memo, type ContextType, type ReactNode } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { useInView } from './useInView';
import { useReturn } from './useReturn';
import { useWhileInView, useWhileOnTop } from './useWhileInView';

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
  const watchers: ((state: AppStateStatus) => void)[] = [];
  const turn = (state: AppStateStatus) => act(() => watchers.forEach((tell) => tell(state)));
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    watchers.push(listener as (typeof watchers)[0]);
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  const back = jest.fn();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={navigation}>{children}</NavigationContext>
  );
  const { result } = renderHook(
    () => {
      useReturn(back);
      return useInView();
    },
    { wrapper },
  );
  const log: string[] = [];
  const lasting = (name: string, word: string) => {
    log.push(`${name} ${word}`);
    return () => void log.push(`${name} ends`);
  };
  // Within `memo`, where React's own effect events would grow old.
  const Resting = memo(({ word }: { word: string }) => {
    useWhileInView(() => lasting('in view', word));
    useWhileOnTop(() => lasting('on top', word), [word === 'c']);
    return null;
  });
  const { rerender, unmount } = render(<Resting word="a" />, { wrapper });
  const news = () => log.splice(0).join(', ');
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
  // An iPhone's own notices have been pulled down.
  turn('inactive');
  expect(seen()).toEqual([false, 2]);
  turn('active');
  expect(seen()).toEqual([true, 2]);

  news();
  rerender(<Resting word="b" />);
  expect(news()).toBe('');
  turn('background');
  turn('active');
  expect(news()).toBe('in view ends, in view b');
  cover(true);
  rerender(<Resting word="c" />);
  expect(news()).toBe('in view ends, on top ends');
  cover(false);
  expect(news()).toBe('in view c, on top c');
  rerender(<Resting word="d" />);
  expect(news()).toBe('on top ends, on top d');
  unmount();
  expect(news()).toBe('in view ends, on top ends');
});
