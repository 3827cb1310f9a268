import { act, renderHook } from '@testing-library/react';
import { GiftBoxApi } from '@/services/api/GiftBoxApi';
import { useWonGift } from './useWonGift';

jest.mock('@/store/account/selectors', () => ({ useLogged: () => true }));

test('a gift that comes late takes no place from the one that a link has led on to', async () => {
  const answers: Record<string, () => void> = {};
  jest.spyOn(GiftBoxApi, 'getDetailHistory').mockImplementation(
    (id) =>
      new Promise((resolve) => {
        answers[id] = () => resolve({ result: { id } } as never);
      }),
  );
  const { result, rerender } = renderHook(({ id }) => useWonGift(id), { initialProps: { id: 1 } });
  rerender({ id: 2 });
  for (const id of [2, 1]) await act(async () => answers[id]());
  expect(result.current.gift?.id).toBe(2);
});
