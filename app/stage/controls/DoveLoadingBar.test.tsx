/*
 * Drives the bar with a fake clock through pause, start, restart and reset, and checks after each
 * move what the two callbacks were told.
 */
import { act, cleanup, render } from '@testing-library/react';
import DoveLoadingBar from './DoveLoadingBar';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  cleanup();
  jest.useRealTimers();
});

/**
 * The advance runs inside act, so that state and effects set off by the timers are settled before
 * the next expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a paused bar goes on with the time that was left, and tells its end once', async () => {
  const onLoading = jest.fn();
  const onLoadDone = jest.fn();
  const bar = (status: string) => (
    <DoveLoadingBar status={status} startProgress={0.4} onLoading={onLoading} onLoadDone={onLoadDone} />
  );
  const { rerender } = render(bar('pause'));
  await pass(500);
  expect(onLoading).not.toHaveBeenCalled();
  rerender(bar('start'));
  await pass(100);
  // A share of 0.4 is 800 of the default 2000 ms; one tick of 100 makes it 900 / 2000.
  expect(onLoading).toHaveBeenLastCalledWith(0.45);
  await pass(3000);
  expect([onLoading.mock.lastCall, onLoadDone.mock.calls.length]).toEqual([[1], 1]);
  rerender(bar('restart'));
  await pass(100);
  expect(onLoading).toHaveBeenLastCalledWith(0.05);
  rerender(bar('reset'));
  await pass(3000);
  expect(onLoading.mock.lastCall).toEqual([0.05]);
});
