import { GlobalSettings } from '@/constants/GlobalSettings';
import type { ApiResponse } from './ApiResponse';
import { appBridge } from '@/services/appBridge';
import { chance } from '@/utils/chance';
import { ResponseHandlers } from './ResponseHandlers';
import { keepAsking, orReload, untilAnswered } from './untilAnswered';

const lost: ApiResponse = { status: 'error', answered: false };
const refused: ApiResponse = { status: 1 };
const done: ApiResponse = { status: 0 };
const wait = (ms = 0) => new Promise((finish) => setTimeout(finish, ms));
const online = () => window.dispatchEvent(new Event('online'));
afterEach(() => {
  GlobalSettings.UserId = null;
  jest.useRealTimers();
});

it('asks again when the connection is back, until there is an answer of any kind', async () => {
  const load = jest
    .fn()
    .mockResolvedValueOnce(lost)
    .mockRejectedValueOnce(new Error())
    .mockResolvedValueOnce({ ...refused, code: 429, answered: true })
    .mockResolvedValue(refused);
  const ended = untilAnswered('friends', load);
  for (const times of [1, 2, 3]) {
    await wait();
    expect(load).toHaveBeenCalledTimes(times);
    online();
  }
  await ended;
  expect(load).toHaveBeenCalledTimes(4);
});

it('lets a call that tells its failures do so once', async () => {
  jest.useFakeTimers();
  const shown = jest.fn();
  appBridge.dialogs = { emptyPicture: String } as never;
  appBridge.classicDialogs = { showNotificationDialog: shown } as never;
  let asked = 0;
  const load = async () =>
    ++asked < 4
      ? ResponseHandlers.run({ ...lost, errors: [{ message: 'Mất mạng' }] }, { url: '', notShowError: false })
      : done;
  const ended = untilAnswered('items', load);
  await jest.advanceTimersByTimeAsync(60_000);
  await ended;
  expect([asked, shown.mock.calls.length]).toEqual([4, 1]);
});

it('loads once more for a change that came while the answer was on its way', async () => {
  const load = jest.fn(() => wait(20).then(() => done));
  await Promise.all([
    untilAnswered('friends', load),
    untilAnswered('friends', load),
    untilAnswered('friends', load),
  ]);
  expect(load).toHaveBeenCalledTimes(2);
});

const MINUTE = 60_000;

it('leaves a server in trouble alone, the more questions wait for it, and has all answers soon after the first one', async () => {
  jest.useFakeTimers();
  let asked = 0;
  let reply = lost;
  const answered = new Set<number>();
  for (let i = 0; i < 24; i++)
    void untilAnswered(`question ${i}`, async () => {
      asked++;
      return reply;
    }).then(() => answered.add(i));
  await jest.advanceTimersByTimeAsync(20 * MINUTE);
  asked = 0;
  await jest.advanceTimersByTimeAsync(12 * MINUTE);
  expect(asked / 12).toBeLessThanOrEqual(4);

  reply = done;
  while (!answered.size) await jest.advanceTimersByTimeAsync(1000);
  await jest.advanceTimersByTimeAsync(5000);
  expect(answered.size).toBe(24);
});

it('has its answers within a minute after an outage of ten, though all questions began to wait in one moment', async () => {
  jest.useFakeTimers();
  let luck = 0;
  jest.mocked(chance).mockImplementation(() => (luck = (luck + 0.618) % 1));
  let reply = lost;
  const answered: number[] = [];
  for (let i = 0; i < 24; i++)
    void untilAnswered(`home ${i}`, async () => reply).then(() => answered.push(i));
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  reply = done;
  await jest.advanceTimersByTimeAsync(MINUTE);
  jest.mocked(chance).mockImplementation(() => 0.5);
  expect(answered).toHaveLength(24);
});

it('is woken by an answer, but not by a question that nobody wants any more', async () => {
  jest.useFakeTimers();
  const load = jest.fn().mockResolvedValue(lost);
  void untilAnswered('friends', load);
  await jest.advanceTimersByTimeAsync(MINUTE + 3000);
  const { length } = load.mock.calls;

  const stop = keepAsking(load, () => {});
  await jest.advanceTimersByTimeAsync(1);
  stop();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(load).toHaveBeenCalledTimes(length + 1);

  void untilAnswered('groups', jest.fn().mockResolvedValueOnce(lost).mockResolvedValue(refused));
  await jest.advanceTimersByTimeAsync(10_000);
  expect(load).toHaveBeenCalledTimes(length + 2);
  load.mockResolvedValue(done);
  online();
});

it('asks at another moment than the phone beside it', async () => {
  jest.useFakeTimers();
  const pauseOf = async (luck: number) => {
    jest.mocked(chance).mockReturnValueOnce(luck);
    const load = jest.fn().mockResolvedValueOnce(lost).mockResolvedValue(done);
    const from = Date.now();
    void untilAnswered('friends', load);
    while (load.mock.calls.length < 2) await jest.advanceTimersByTimeAsync(10);
    return Date.now() - from;
  };
  expect(Math.abs((await pauseOf(0.1)) - (await pauseOf(0.9)))).toBeGreaterThan(500);
});

it('never asks on behalf of the next user', async () => {
  const load = jest.fn().mockResolvedValue(lost);
  const ended = untilAnswered('friends', load);
  await wait();
  GlobalSettings.UserId = 8;
  online();
  await ended;
  expect(load).toHaveBeenCalledTimes(1);
});

it.each([
  [done, 0],
  [refused, 1],
  [lost, 1],
])('after %j it loads %i times', async (reply, times) => {
  const load = jest.fn().mockResolvedValue(done);
  expect(await orReload(Promise.resolve(reply), 'mascot', load)).toBe(reply);
  await wait();
  expect(load).toHaveBeenCalledTimes(times);
});
