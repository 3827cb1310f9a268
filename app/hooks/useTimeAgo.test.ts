import { act, renderHook } from '@testing-library/react';
import { away } from '../../tests/away';
import { useTimeAgo } from './useTimeAgo';

const MINUTE = 60_000;

afterEach(() => jest.useRealTimers());

test('a row that nothing draws anew says how long ago it was, also after the phone has slept', () => {
  jest.useFakeTimers();
  const written = Date.now();
  const { result } = renderHook(() => useTimeAgo(written));
  expect(result.current).toBe('vài giây trước');
  act(() => jest.advanceTimersByTime(5 * MINUTE + 1000));
  expect(result.current).toBe('5 phút trước');
  act(() => away(() => jest.setSystemTime(written + 180 * MINUTE)));
  expect(result.current).toBe('3 giờ trước');
});
