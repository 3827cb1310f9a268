import { act, renderHook } from '@testing-library/react';
import { useCounter } from './useCounter';

test('a balance that returns to what it was overtakes the change that is still being told', async () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useCounter, { initialProps: 100 as number | undefined });
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  rerender(50);
  expect(result.current).toMatchObject({ shown: 100, diff: -50 });
  await pass(2000);
  // The server refused what the app had taken off already.
  rerender(100);
  await pass(6000);
  expect(result.current.shown).toBe(100);
  rerender(70);
  await pass(6000);
  expect(result.current.shown).toBe(70);
  jest.useRealTimers();
});
