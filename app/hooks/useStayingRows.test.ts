import { act, renderHook } from '@testing-library/react';
import { once } from '@/utils/once';
import { useStayingRows } from './useStayingRows';

test('a row that was answered stays at its place until the answer is there, and a moment longer', async () => {
  jest.useFakeTimers();
  const keyOf = (row: string) => `answer ${row}`;
  const { result, rerender } = renderHook(({ rows }) => useStayingRows(rows, keyOf), {
    initialProps: { rows: ['An', 'Bình', 'Chi'] },
  });
  const names = () => result.current.map(({ row, gone }) => (gone ? `(${row})` : row));
  let answer = () => {};
  act(() => void once(keyOf('Bình'), () => new Promise<void>((done) => (answer = done))));
  rerender({ rows: ['An', 'Chi'] });
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(names()).toEqual(['An', '(Bình)', 'Chi']);
  await act(async () => answer());
  expect(names()).toEqual(['An', '(Bình)', 'Chi']);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(names()).toEqual(['An', 'Chi']);
  // After a refusal it is back.
  rerender({ rows: ['An', 'Bình', 'Chi'] });
  expect(names()).toEqual(['An', 'Bình', 'Chi']);
  jest.useRealTimers();
});
