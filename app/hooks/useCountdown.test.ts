import { act, renderHook } from '@testing-library/react';
import { AppState } from 'react-native';
import { useCountdown } from './useCountdown';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('it shows every second once, and ends once', () => {
  const ended = jest.fn();
  const deadline = Date.now() + 3000;
  const seen: number[] = [];
  renderHook(() => seen.push(useCountdown(deadline, ended)));
  for (let time = 0; time < 5000; time += 250) act(() => jest.advanceTimersByTime(250));
  expect(seen.filter((left, i) => left !== seen[i - 1])).toEqual([3, 2, 1, 0]);
  expect(ended).toHaveBeenCalledTimes(1);
});

test('an hour in the background, where timers stand still, counts as an hour', () => {
  let turn: (state: 'active' | 'background') => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    turn = listener as typeof turn;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
  const ended = jest.fn();
  const start = Date.now();
  const { result, rerender } = renderHook(({ deadline }) => useCountdown(deadline, ended), {
    initialProps: { deadline: start + 4_000_000 },
  });
  jest.setSystemTime(start + 3_600_000);
  act(() => turn('active'));
  expect(result.current).toBe(400);
  expect(ended).not.toHaveBeenCalled();
  jest.setSystemTime(start + 7_200_000);
  act(() => turn('active'));
  expect(result.current).toBe(0);
  expect(ended).toHaveBeenCalledTimes(1);
  rerender({ deadline: start + 7_260_000 });
  expect(result.current).toBe(60);
});

test('a deadline that passes while the screen is drawn has passed', () => {
  const deadline = Date.now() + 3000;
  const { result } = renderHook(() => {
    const left = useCountdown(deadline);
    jest.setSystemTime(deadline);
    return left;
  });
  expect(result.current).toBe(0);
});
