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

test('a balance that changes while the number runs begins at a balance, not at what it ran through', async () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useCounter, { initialProps: 1000 as number | undefined });
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  rerender(400);
  await pass(4001);
  expect([1000, 400]).not.toContain(result.current.shown);
  rerender(350);
  expect(result.current).toMatchObject({ shown: 400, diff: -50 });
  await pass(6000);
  expect(result.current.shown).toBe(350);
  jest.useRealTimers();
});
