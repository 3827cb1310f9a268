import { act, renderHook } from '@testing-library/react';
import { once } from '@/utils/once';
import { useBusy } from './useBusy';

test('a second tap buys nothing, and who leaves and returns finds it busy until the outcome', async () => {
  const outcomes: string[] = [];
  let reply: (text: string) => void = () => {};
  const buy = () =>
    once('buy V90', async () => {
      outcomes.push(await new Promise<string>((resolve) => (reply = resolve)));
      return true;
    });

  const first = renderHook(() => useBusy('buy V90'));
  let bought: Promise<boolean | undefined> | undefined;
  act(() => void (bought = buy()));
  expect(await buy()).toBeUndefined();
  expect(first.result.current).toBe(true);
  first.unmount();

  const second = renderHook(() => [useBusy('buy V90'), useBusy('buy V120')]);
  expect(second.result.current).toEqual([true, false]);
  await act(async () => reply('bought'));
  expect(await bought).toBe(true);
  expect(outcomes).toEqual(['bought']);
  expect(second.result.current).toEqual([false, false]);
});

test('what broke may be tried again', async () => {
  await expect(once('send', () => Promise.reject(new Error('broke')))).rejects.toThrow('broke');
  expect(await once('send', async () => 'sent')).toBe('sent');
});
