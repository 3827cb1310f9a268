import { act, renderHook } from '@testing-library/react';
import { position } from '@/platform/position';
import type { Place } from '@/platform/position/types';
import { CommunityApi } from '@/services/api/CommunityApi';
import { useMachines } from './useMachines';

const HERE = { latitude: 21, longitude: 105 };
const THERE = { latitude: 21.1, longitude: 105 };
const found = (name: string) => ({ status: 0, data: [{ name, address: '', coordinates: null }] }) as never;

const stop = jest.fn();
const search = jest.spyOn(CommunityApi, 'findSNBMachine');
let walkTo: (place: Place) => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(position, 'follow').mockImplementation((tell) => {
    walkTo = tell;
    return stop;
  });
});
afterEach(() => {
  globalThis.permissionStates = undefined;
  jest.useRealTimers();
});

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const walk = (place: Place) => act(async () => walkTo(place));

it('follows the phone once it may, searches one place at a time, and ends with its page', async () => {
  search.mockResolvedValue(found('A'));
  const view = renderHook(useMachines);
  expect(position.follow).not.toHaveBeenCalled();
  await pass(0);
  await walk(HERE);
  await walk(THERE);
  await pass(4900);
  await walk(THERE);
  expect(search.mock.calls).toEqual([[HERE]]);
  await pass(200);
  search.mockResolvedValue(found('B'));
  await walk(THERE);
  expect(search.mock.calls).toEqual([[HERE], [THERE]]);
  expect(view.result.current.list.rows.map(({ name }) => name)).toEqual(['B']);
  view.unmount();
  expect(stop).toHaveBeenCalledTimes(1);
});

it('keeps what it has found when a search fails, and repeats that for who stands still', async () => {
  search.mockResolvedValueOnce(found('A')).mockResolvedValueOnce({ status: 'error' } as never);
  search.mockResolvedValue(found('B'));
  const view = renderHook(useMachines);
  const names = () => view.result.current.list.rows.map(({ name }) => name).join();
  await pass(0);
  await walk(HERE);
  await pass(5000);
  await walk(THERE);
  expect([names(), view.result.current.list.status]).toEqual(['A', 'all']);
  await pass(5000);
  expect([names(), search.mock.calls.length]).toEqual(['B', 3]);
});

it('says why it finds nothing', async () => {
  globalThis.permissionStates = { location: 'blocked' };
  const refused = renderHook(useMachines);
  await pass(0);
  expect(refused.result.current.trouble).toBe('refused');
  expect(position.follow).not.toHaveBeenCalled();
  globalThis.permissionStates = undefined;
  const lost = renderHook(useMachines);
  await pass(0);
  await pass(20_000);
  expect(lost.result.current.trouble).toBe('lost');
});
